using Velundra.Games.Cooking.Common.Products;

namespace Velundra.Games.Cooking.Icecream;

/// <summary>A scoop falls: onto the cone, beside it, or it is the sparrow's.</summary>
public sealed partial class IcecreamGameManager
{
    /// <summary>A drop is judged after this time at the latest.</summary>
    private const float Longest = 2;

    public DropAccuracy accuracy = null!;
    public HungrySparrow sparrow = null!;
    public SoundClip[] missVoices = [];
    public SoundClip[] secondVoices = [];
    public SoundClip[] eatenVoices = [];
    public SoundClip? falling;
    public SoundClip? landing;
    public SoundClip? missed;

    private bool isFalling;

    /// <summary>For a touch anywhere: let go!</summary>
    public void dropScope()
    {
        if (isFalling)
        {
            return;
        }
        if (!IsCarrying)
        {
            // Nothing to let go yet.
            GameSounds.Effects?.PlayOneShot(click);
            carrier.Object.Hop(0.08f);
            zumi1.Think();
        }
        else if (carrier.IsPulled)
        {
            carrier.RollOver();
        }
        else
        {
            LetGo();
        }
    }

    /// <summary>The scoop falls from where Zumi is.</summary>
    private void LetGo()
    {
        if (isFalling || !IsCarrying)
        {
            return;
        }
        isFalling = true;
        IsCarrying = false;
        GameSounds.Effects?.PlayOneShot(falling);
        var ball = _scope[scopeIndex];
        ball.Object.SetParent(null);
        ball.Kind = BodyKind.Dynamic;
        ball.Velocity = Vector2.Zero;
        ball.WakeUp();
        accuracy.DropReset(ball.Position.X);
        zumi1.Do("Hi");
        Run(CheckDrop(ball));
    }

    private void Hold(Body ball)
    {
        ball.Kind = BodyKind.Kinematic;
        ball.Velocity = Vector2.Zero;
        ball.Object.ActiveSelf = true;
        ball.Object.LocalScale = new Vector2(funnel.Scale.X);
        ball.Object.SetParent(grip);
        ball.Object.LocalPosition = Vector2.Zero;
    }

    /// <summary>It lies still in its hollow, or it has slipped past the cone.</summary>
    private IEnumerator<Wait> CheckDrop(Body ball)
    {
        var place = seats[scopeIndex].Position;
        var rest = 0f;
        for (var time = 0f; time < Longest && rest < 0.12f && ball.Position.Y > place.Y - 1.5f; time += Clock.Delta)
        {
            yield return Wait.Frame;
            var lies = Vector2.Distance(ball.Position, place) < 0.5f && ball.Velocity.Length() < 0.25f;
            rest = lies ? rest + Clock.Delta : 0;
        }
        if (Vector2.Distance(ball.Position, place) >= 0.5f)
        {
            yield return Run(WrongDrop(ball));
        }
        else if (flavours[scopeIndex] != Asked)
        {
            yield return Run(FeedSparrow(ball));
        }
        else
        {
            CorrectDrop(ball);
        }
        carrier.GoHome();
        isFalling = false;
    }

    /// <summary>Not that one! The sparrow has waited for it, and then that tub is empty.</summary>
    private IEnumerator<Wait> FeedSparrow(Body ball)
    {
        CountMistake();
        ball.Kind = BodyKind.Kinematic;
        ball.Velocity = Vector2.Zero;
        Say(eatenVoices);
        yield return Run(sparrow.Eat(ball.Object));
        ball.Object.ActiveSelf = false;
        IceIn(flavours[scopeIndex]).ActiveSelf = false;
        AskForScoop();
    }

    private IEnumerator<Wait> WrongDrop(Body ball)
    {
        GameSounds.Effects?.PlayOneShot(missed);
        Say(missVoices);
        carrier.Help();
        yield return ball.Object.ScaleTo(new Vector2(1.2f, 0.2f) * ball.Object.LocalScale, 0.15f);
        Hold(ball);
        IsCarrying = true;
        PointAtDrop();
    }

    private void CorrectDrop(Body ball)
    {
        GameSounds.Effects?.PlayOneShot(landing);
        ball.Kind = BodyKind.Fixed;
        // The next one lies in a hollow of its own, a little sunk into this one.
        ball.Need<CircleCollider>().Enabled = false;
        ball.Object.MoveTo(seats[scopeIndex].Position, 0.12f);
        ball.Object.PunchScale(new Vector2(0.1f, -0.1f), 0.5f, 3);
        accuracy.Judge(ball.Object);
        scopeIndex++;
        if (scopeIndex == 1)
        {
            seats[1].ActiveSelf = true;
            for (var flavour = 0; flavour < scopeButton.Count; flavour++)
            {
                IceIn(flavour).ActiveSelf = true;
            }
            Say(secondVoices);
            AskForScoop();
        }
        else
        {
            Run(Decorate());
        }
    }
}
