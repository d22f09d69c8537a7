/*
 * Makes the tweens that move, scale, turn, knock, shake, fade and tint things. The public methods
 * pair a way to read a value with a way to write it, a target and a mixing function, and hand back
 * a tween that begins later, by itself or inside a sequence. Lasting movements of scene objects
 * pass through Way and punches through Knock; both report to a shared Rest as they begin, so that
 * a way starts from the resting value and a punch can't pull a thing back from its way. Elements,
 * shakes, fades, tints and free values bypass Rest. Arc, Punch and Shake build the mixing
 * functions for paths that aren't straight.
 */
namespace Velundra.Engine;

/// <summary>The sentences that move things. Each begins by itself; see <see cref="Tween"/> for how they go on.</summary>
public static class Movements
{
    /// <summary>
    /// One for each kind of value, so a turn doesn't end a knock of the size. World and local
    /// movements share Places, since both change where the thing is.
    /// </summary>
    private static readonly Rest Places = new(), Sizes = new(), Angles = new();

    public static Tween<Vector2> MoveTo(this SceneObject thing, Vector2 place, float seconds) =>
        Way(Places, thing, () => thing.Position, value => thing.Position = value, place, seconds, Mixing.Places);

    /// <summary>
    /// The position is read afresh at each write and only X replaced, so another tween can move Y
    /// at the same time.
    /// </summary>
    public static Tween<float> MoveXTo(this SceneObject thing, float x, float seconds) =>
        Way(Places, thing, () => thing.Position.X, value => thing.Position = thing.Position with { X = value }, x, seconds, Mixing.Numbers);

    public static Tween<float> MoveYTo(this SceneObject thing, float y, float seconds) =>
        Way(Places, thing, () => thing.Position.Y, value => thing.Position = thing.Position with { Y = value }, y, seconds, Mixing.Numbers);

    /// <summary>So far from where it is when the movement begins.</summary>
    public static Tween<Vector2> MoveBy(this SceneObject thing, Vector2 way, float seconds) =>
        Way(Places, thing, () => thing.Position, value => thing.Position = value, way, seconds, Mixing.Places, (from, by) => from + by);

    /// <summary>Within the object above it.</summary>
    public static Tween<Vector2> MoveLocalTo(this SceneObject thing, Vector2 place, float seconds) =>
        Way(Places, thing, () => thing.LocalPosition, value => thing.LocalPosition = value, place, seconds, Mixing.Places);

    public static Tween<Vector2> MoveLocalBy(this SceneObject thing, Vector2 way, float seconds) =>
        Way(Places, thing, () => thing.LocalPosition, value => thing.LocalPosition = value, way, seconds, Mixing.Places, (from, by) => from + by);

    public static Tween<float> MoveLocalXTo(this SceneObject thing, float x, float seconds) =>
        Way(
            Places, thing, () => thing.LocalPosition.X, value => thing.LocalPosition = thing.LocalPosition with { X = value },
            x, seconds, Mixing.Numbers);

    public static Tween<float> MoveLocalYTo(this SceneObject thing, float y, float seconds) =>
        Way(
            Places, thing, () => thing.LocalPosition.Y, value => thing.LocalPosition = thing.LocalPosition with { Y = value },
            y, seconds, Mixing.Numbers);

    /// <summary>From the point between its anchors, in design pixels.</summary>
    public static Tween<Vector2> MoveTo(this Element element, Vector2 place, float seconds) => new(
        element, () => element.AnchoredPosition, value => element.AnchoredPosition = value, place, seconds, Mixing.Places);

    /// <summary>
    /// The target is worked out from the start by the last function, so the same call made twice in
    /// a row goes on from wherever the first one left the element.
    /// </summary>
    public static Tween<Vector2> MoveBy(this Element element, Vector2 way, float seconds) => new(
        element,
        () => element.AnchoredPosition,
        value => element.AnchoredPosition = value,
        way,
        seconds,
        Mixing.Places,
        (from, by) => from + by);

    public static Tween<float> MoveXTo(this Element element, float x, float seconds) => new(
        element,
        () => element.AnchoredPosition.X,
        value => element.AnchoredPosition = element.AnchoredPosition with { X = value },
        x,
        seconds,
        Mixing.Numbers);

    public static Tween<float> MoveYTo(this Element element, float y, float seconds) => new(
        element,
        () => element.AnchoredPosition.Y,
        value => element.AnchoredPosition = element.AnchoredPosition with { Y = value },
        y,
        seconds,
        Mixing.Numbers);

    public static Tween<Vector2> SizeTo(this Element element, Vector2 size, float seconds) =>
        new(element, () => element.Size, value => element.Size = value, size, seconds, Mixing.Places);

    /// <summary>Flies in arcs of this height above the straight way.</summary>
    public static Tween JumpTo(this SceneObject thing, Vector2 place, float height, float seconds, int jumps = 1) =>
        Way(Places, thing, () => thing.Position, value => thing.Position = value, place, seconds, Arc(height, jumps))
            .Ease(Ease.Linear);

    /// <summary>
    /// The height is added in local coordinates here, so a turned or scaled parent turns or scales
    /// the arc as well.
    /// </summary>
    public static Tween JumpLocalTo(this SceneObject thing, Vector2 place, float height, float seconds, int jumps = 1) =>
        Way(Places, thing, () => thing.LocalPosition, value => thing.LocalPosition = value, place, seconds, Arc(height, jumps))
            .Ease(Ease.Linear);

    public static Tween<Vector2> ScaleTo(this SceneObject thing, Vector2 scale, float seconds) =>
        Way(Sizes, thing, () => thing.LocalScale, value => thing.LocalScale = value, scale, seconds, Mixing.Places);

    public static Tween<Vector2> ScaleTo(this SceneObject thing, float scale, float seconds) =>
        thing.ScaleTo(new Vector2(scale), seconds);

    /// <summary>So many times as large as when it begins.</summary>
    public static Tween<Vector2> ScaleBy(this SceneObject thing, float factor, float seconds) =>
        Way(
            Sizes, thing, () => thing.LocalScale, value => thing.LocalScale = value,
            new Vector2(factor), seconds, Mixing.Places, (from, by) => from * by);

    /// <summary>Turns to this angle through all degrees between: from 0 to 360 is once around.</summary>
    public static Tween<float> TurnTo(this SceneObject thing, float angle, float seconds) =>
        Way(Angles, thing, () => thing.LocalAngle, value => thing.LocalAngle = value, angle, seconds, Mixing.Numbers);

    /// <summary>Turns to this angle the shorter way round.</summary>
    public static Tween<float> TurnShortTo(this SceneObject thing, float angle, float seconds) =>
        Way(
            Angles, thing, () => thing.LocalAngle, value => thing.LocalAngle = value,
            angle, seconds, Mixing.Numbers, (from, to) => from + MathF.IEEERemainder(to - from, 360));

    /// <summary>
    /// The sum isn't wrapped: by 720 is twice around, and a negative angle turns the other way.
    /// </summary>
    public static Tween<float> TurnBy(this SceneObject thing, float angle, float seconds) =>
        Way(Angles, thing, () => thing.LocalAngle, value => thing.LocalAngle = value, angle, seconds, Mixing.Numbers, (from, by) => from + by);

    /// <summary>A knock: swings out by this much, back past its place, and comes to rest there.</summary>
    /// <param name="swings">How often it goes out and back in a second.</param>
    /// <param name="elasticity">How far it swings past its place: 0 not at all, 1 as far as out.</param>
    public static Tween PunchPlace(this SceneObject thing, Vector2 by, float seconds, int swings = 10, float elasticity = 1) =>
        Knock(Places, thing, () => thing.LocalPosition, value => thing.LocalPosition = value, by, seconds, Punch(seconds, swings, elasticity));

    /// <summary>
    /// Added to the scale, not multiplied: 0.2 on a scale of 1 swings out towards 1.2, on a scale
    /// of 2 towards 2.2.
    /// </summary>
    public static Tween PunchScale(this SceneObject thing, Vector2 by, float seconds, int swings = 10, float elasticity = 1) =>
        Knock(Sizes, thing, () => thing.LocalScale, value => thing.LocalScale = value, by, seconds, Punch(seconds, swings, elasticity));

    public static Tween PunchScale(this SceneObject thing, float by, float seconds, int swings = 10, float elasticity = 1) =>
        thing.PunchScale(new Vector2(by), seconds, swings, elasticity);

    /// <summary>
    /// Punch reckons in vectors, so the angle travels in X: it starts from zero there, and the
    /// swing that comes out is added to the real starting angle.
    /// </summary>
    public static Tween PunchTurn(this SceneObject thing, float by, float seconds, int swings = 10, float elasticity = 1)
    {
        var punch = Punch(seconds, swings, elasticity);
        return Knock(
            Angles,
            thing,
            () => thing.LocalAngle,
            value => thing.LocalAngle = value,
            by,
            seconds,
            (from, strength, t) => from + punch(Vector2.Zero, new Vector2(strength), t).X);
    }

    /// <summary>Trembles about its place, so many times a second, less and less.</summary>
    public static Tween ShakePlace(this SceneObject thing, Vector2 strength, float seconds, int times = 10, bool fades = true) =>
        new Tween<Vector2>(thing, () => thing.LocalPosition, value => thing.LocalPosition = value, strength, seconds, Shake(seconds, times, fades))
            .Ease(Ease.Linear);

    public static Tween ShakePlace(this SceneObject thing, float strength, float seconds, int times = 10, bool fades = true) =>
        thing.ShakePlace(new Vector2(strength), seconds, times, fades);

    /// <summary>
    /// Takes only the X of a shake whose points lie in all directions, so a single swing may be
    /// much smaller than the strength, which is the most it can reach.
    /// </summary>
    public static Tween ShakeTurn(this SceneObject thing, float strength, float seconds, int times = 10, bool fades = true)
    {
        var shake = Shake(seconds, times, fades);
        return new Tween<float>(
            thing,
            () => thing.LocalAngle,
            value => thing.LocalAngle = value,
            strength,
            seconds,
            (from, by, t) => from + shake(Vector2.Zero, new Vector2(by, 0), t).X).Ease(Ease.Linear);
    }

    /// <summary>Fades what this object shows: its group with all below it, or else its own picture.</summary>
    public static Tween<float> FadeTo(this SceneObject thing, float alpha, float seconds)
    {
        IFadable? fading = null;
        foreach (var component in thing.Components)
        {
            // The first thing that fades is taken, but one without a tint replaces it, wherever it
            // stands in the list. With a picture and then a group the group wins; with two
            // tintable ones the first stays; of several without a tint the last wins.
            fading = component is IFadable found && (fading is null || found is not ITintable) ? found : fading;
        }
        // Thrown when the tween is asked for, not when it would begin.
        return (fading ?? throw new InvalidOperationException($"{thing.Path} has nothing that fades")).FadeTo(alpha, seconds);
    }

    public static Tween<float> FadeTo(this IFadable shown, float alpha, float seconds) =>
        new(shown, () => shown.Alpha, value => shown.Alpha = value, alpha, seconds, Mixing.Numbers);

    /// <summary>
    /// Mixes the alpha along with the other channels, so a target with another alpha fades the
    /// thing too.
    /// </summary>
    public static Tween<Color> TintTo(this ITintable shown, Color color, float seconds) =>
        new(shown, () => shown.Tint, value => shown.Tint = value, color, seconds, Mixing.Colors);

    /// <summary>Half of the height the camera sees.</summary>
    public static Tween<float> SizeTo(this Camera camera, float size, float seconds) =>
        new(camera, () => camera.HalfHeight, value => camera.Size = value, size, seconds, Mixing.Numbers);

    /// <summary>Any value: <c>this.Change(0, 100, 2, value => Progress = value)</c>.</summary>
    public static Tween<float> Change(this Component owner, float from, float to, float seconds, Action<float> set) =>
        new Tween<float>(owner, null, set, to, seconds, Mixing.Numbers).StartingAt(from);

    /// <summary>
    /// There is nothing to read the value from, hence the null; StartingAt gives the first value
    /// instead.
    /// </summary>
    public static Tween<Vector2> Change(this Component owner, Vector2 from, Vector2 to, float seconds, Action<Vector2> set) =>
        new Tween<Vector2>(owner, null, set, to, seconds, Mixing.Places).StartingAt(from);

    public static Tween<Color> Change(this Component owner, Color from, Color to, float seconds, Action<Color> set) =>
        new Tween<Color>(owner, null, set, to, seconds, Mixing.Colors).StartingAt(from);

    /// <summary>Takes the thing somewhere for good.</summary>
    private static Tween<T> Way<T>(
        Rest rest, SceneObject thing, Func<T> read, Action<T> write, T to, float seconds, Func<T, T, float, T> mix, Func<T, T, T>? reach = null)
    {
        var way = new Tween<T>(thing, read, write, to, seconds, mix, reach);
        // Runs when the delay is over, just before the start is read. A knock still going is
        // finished there, which writes back its resting value and calls its Then early; set any
        // later, the way would start from the middle of a swing. A knock led by a sequence is left
        // alone.
        way.Beforehand = () => rest.Leave(thing, way);
        return way;
    }

    /// <summary>Begins where the thing rests, not in the middle of another knock: else a child who taps on and on would blow it up.</summary>
    private static Tween Knock<T>(
        Rest rest, SceneObject thing, Func<T> read, Action<T> write, T by, float seconds, Func<T, T, float, T> punch)
    {
        // Decided once, when the knock begins, and kept to its end: a knock that began during a
        // way stays unfelt even if that way arrives first.
        var isFelt = true;
        // ReadAtRest captures this variable before it is assigned, so it must not be called until
        // the tween has been made and stored.
        Tween knock = null!;
        knock = new Tween<T>(thing, ReadAtRest, Write, by, seconds, punch).Ease(Ease.Linear);
        // Makes Stop jump to the end first, where a punch gives back its starting value, so a
        // stopped knock leaves nothing displaced.
        knock.ComesToRest = true;
        return knock;

        T ReadAtRest()
        {
            // Must come before the read: it finishes the previous knock, which puts the thing back
            // at rest. It returns false while a way that runs a single round is still going;
            // repeated ways don't count.
            isFelt = rest.Knock(thing, knock);
            return read();
        }

        void Write(T value)
        {
            // An unfelt knock writes nothing, yet runs its full time, so waiting for it and its
            // Then work as usual.
            if (isFelt)
            {
                write(value);
            }
        }
    }

    private static Func<Vector2, Vector2, float, Vector2> Arc(float height, int jumps) => (from, to, t) =>
    {
        // The share of the current jump, from 0 up to 1; fewer than one jump counts as one. With 2
        // jumps of height 100, t = 0.25 gives part 0.5 and a lift of 4 * 100 * 0.25 = 100, while t
        // = 0.5 and t = 1 give part 0, on the straight way.
        var part = t * Math.Max(1, jumps) % 1;
        return from + (to - from) * t + new Vector2(0, 4 * height * part * (1 - part));
    };

    private static Func<Vector2, Vector2, float, Vector2> Punch(float seconds, int swings, float elasticity)
    {
        // The number of half swings, whole so that the sine ends at zero, and at least 2 so that
        // it goes out and back past its place. 10 swings in 0.3 seconds make 3: out, past, out.
        var halves = Math.Max(2, MathF.Round(swings * seconds));
        return (from, by, t) =>
        {
            // The swing shrinks evenly with time. With 3 halves it is about 0.83 at t = 1/6 and
            // -0.5 at t = 0.5; only the negative side is scaled by the elasticity, so 0 holds the
            // thing at its place during that half.
            var swing = MathF.Sin(t * halves * MathF.PI) * (1 - t);
            return t >= 1 ? from : from + by * (swing < 0 ? swing * elasticity : swing);
        };
    }

    private static Func<Vector2, Vector2, float, Vector2> Shake(float seconds, int times, bool fades)
    {
        // One point more than there are stretches. The first and last stay zero, so the shake
        // begins and ends at its place: 10 times in half a second give 5 stretches and 6 points, 4
        // of them away from it.
        var points = new Vector2[Math.Max(2, (int)MathF.Round(times * seconds)) + 1];
        // Drawn when the tween is made, so its repeated rounds follow the same path.
        var angle = Chance.Range(0, 360f);
        for (var i = 1; i < points.Length - 1; i++)
        {
            // Roughly to the other side each time, as something shaken by hand.
            angle += 180 + Chance.Range(-90f, 90f);
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            // Fading starts at full strength and never quite reaches zero before the last point: 6
            // points give 1, 0.75, 0.5 and 0.25.
            points[i] = new Vector2(cos, sin) * (fades ? 1 - (i - 1f) / (points.Length - 2) : 1);
        }
        return (from, strength, t) =>
        {
            // Clamped because a caller may set an ease that swings past its ends.
            var place = Math.Clamp(t, 0, 1) * (points.Length - 1);
            // At t = 1 the place is the last point, which has no successor; the last stretch is
            // used instead, with between at 1.
            var index = Math.Min((int)place, points.Length - 2);
            var between = Ease.InOutSine.At(place - index);
            return from + strength * Vector2.Lerp(points[index], points[index + 1], between);
        };
    }
}
