namespace Velundra.Games.Skill.Prison;

/// <summary>Where he hides, looks out and is caught, and how he gives the biscuits back.</summary>
public sealed partial class ManagerfararZendan
{
    /// <summary>Where he looks out to from each hiding place, and how he leans then: from behind the poster, and down from the ceiling.</summary>
    private static readonly (Vector2 Way, float Angle)[] Peeks = [(new(1.5f, 2.4f), -18), (new(0, -2.3f), 180)];

    /// <summary>He looks out from these places, and in the end from the drawer.</summary>
    public SceneObject? raccoon;
    public FewTouches catching = null!;
    public List<SceneObject> hidings = [];
    public SceneObject? drawer;
    public SceneObject? biscuit;

    public SoundClip? giggle;
    public SoundClip? rattle;
    public SoundClip[] peeks = [];
    public SoundClip? found;
    public SoundClip? triplets;

    /// <summary>The drawer rattles, and out he jumps with all the biscuits. One is bitten. Or there were three of them all the time.</summary>
    protected override float Finale()
    {
        pe?.Play();
        Run(GiveBack());
        return 7.5f;
    }

    /// <param name="number">Of his hiding place.</param>
    /// <param name="isCaught">The child has to touch him first.</param>
    private IEnumerator<Wait> Peek(int number, bool isCaught)
    {
        yield return Wait.Seconds(0.7f);
        if (raccoon is null)
        {
            yield break;
        }
        var from = hidings[number].Position;
        var (way, angle) = Peeks[number];
        raccoon.Position = from;
        raccoon.Angle = angle;
        raccoon.ActiveSelf = true;
        GameSounds.Effects?.PlayOneShot(giggle);
        yield return raccoon.MoveTo(from + way, 0.4f).Ease(Ease.OutBack);
        if (isCaught)
        {
            var waiting = Run(catching.Await());
            PointHint();
            yield return waiting;
            PointHint();
        }
        audioSource1.SayWhenQuiet(peeks[number]);
        yield return Wait.Seconds(1.6f);
        yield return raccoon.MoveTo(from, 0.3f).Ease(Ease.InBack);
        raccoon.ActiveSelf = false;
    }

    private IEnumerator<Wait> GiveBack()
    {
        if (raccoon is null || drawer is null || biscuit is null)
        {
            yield break;
        }
        GameSounds.Effects?.PlayOneShot(rattle);
        yield return drawer.ShakePlace(0.12f, 1.1f);
        drawer.MoveBy(new Vector2(0, -0.5f), 0.25f).Ease(Ease.OutBack);
        GameSounds.Effects?.PlayOneShot(giggle);
        if (Plays.Bring(Triplets))
        {
            yield return Run(ComeOut(raccoon, drawer.Position));
            yield break;
        }
        raccoon.Position = drawer.Position;
        raccoon.Angle = 0;
        raccoon.ActiveSelf = true;
        raccoon.Need<SpriteRenderer>().Order = 32;
        raccoon.ScaleTo(1, 0.7f).From(new Vector2(0.2f));
        yield return raccoon.JumpTo(new Vector2(-3.6f, -1.9f), 3.5f, 0.8f);
        zumi?.Wonder();
        audioSource1.SayWhenQuiet(found);
        for (var i = 0; i < 6; i++)
        {
            var one = biscuit.Copy<SpriteRenderer>(null, raccoon.Position);
            if (i == 5)
            {
                one.Picture = Content.Picture("prison/bitten");
            }
            one.Object.JumpTo(new Vector2(-8 + i * 1.65f, -4), 2.4f, 0.6f);
            GameSounds.Effects?.PlayOneShot(rattle, 0.3f);
            yield return Wait.Seconds(0.16f);
        }
        yield return Wait.Seconds(1);
        zumi?.Cheer();
        raccoon.JumpTo(raccoon.Position, 0.8f, 1, 2);
    }

    /// <summary>Each wears one of the disguises that the child has made.</summary>
    private IEnumerator<Wait> ComeOut(SceneObject raccoon, Vector2 from)
    {
        audioSource1.SayWhenQuiet(triplets);
        for (var i = 0; i < faces.Count; i++)
        {
            var (one, face) = (raccoon.Copy(null, from), faces[i]);
            (one.ActiveSelf, one.Angle) = (true, 0);
            one.Need<SpriteRenderer>().Order = 32 + 2 * i;
            face.SetParent(one);
            (face.ActiveSelf, face.LocalPosition, face.LocalScale) = (true, new Vector2(0, 0.83f), new Vector2(0.92f));
            face.Add<SortingGroup>().Order = 33 + 2 * i;
            one.ScaleTo(0.72f, 0.7f).From(new Vector2(0.2f));
            one.JumpTo(new Vector2(-6.4f + i * 3.4f, -2.3f), 3.5f, 0.8f).Then(() => one.JumpTo(one.Position, 0.7f, 3, 5));
            GameSounds.Effects?.PlayOneShot(giggle);
            yield return Wait.Seconds(0.7f);
        }
        zumi?.Wonder();
        yield return Wait.Seconds(1.5f);
        zumi?.Cheer();
    }
}
