namespace Velundra.Games.Cooking.Icecream;

/// <summary>A scoop falls: onto the cone, beside it, or it is the sparrow's.</summary>
public sealed partial class IcecreamGameManager
{
    public DropAccuracy accuracy = null!;
    public HungrySparrow sparrow = null!;
    public SoundClip[] missVoices = [];
    public SoundClip[] secondVoices = [];
    public SoundClip[] eatenVoices = [];
    public SoundClip? falling;
    public SoundClip? landing;
    public SoundClip? missed;

    /// <summary>The tub that is touched while a scoop falls.</summary>
    private readonly SecondThought<int> second = new();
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
        second.Begin();
        isFalling = true;
        IsCarrying = false;
        GameSounds.Effects?.PlayOneShot(falling);
        var ball = _scope[scopeIndex];
        accuracy.DropReset(ball.Position.X);
        zumi1.Do("Hi");
        Run(CheckDrop(ball));
    }

    /// <summary>It lies still in its hollow, or it has slipped past the cone.</summary>
    private IEnumerator<Wait> CheckDrop(ScopeDrop ball)
    {
        yield return Run(ball.Fall(seats[scopeIndex].Position));
        if (!ball.HasLanded)
        {
            yield return Run(WrongDrop(ball));
        }
        else if (HasWish && flavours[scopeIndex] != Asked)
        {
            yield return Run(FeedSparrow(ball));
        }
        else
        {
            CorrectDrop(ball);
        }
        carrier.GoHome();
        isFalling = false;
        second.End(flavour => scopeIndex < _scope.Count && (!HasWish || flavour == Asked), GetScope);
    }

    /// <summary>Not that one! The sparrow has waited for it, and then that tub is empty.</summary>
    private IEnumerator<Wait> FeedSparrow(ScopeDrop ball)
    {
        CountMistake();
        ball.Freeze();
        Say(eatenVoices);
        yield return Run(sparrow.Eat(ball.Object));
        ball.Object.ActiveSelf = false;
        IceIn(flavours[scopeIndex]).ActiveSelf = false;
        AskForScoop();
    }

    private IEnumerator<Wait> WrongDrop(ScopeDrop ball)
    {
        GameSounds.Effects?.PlayOneShot(missed);
        if (!Speech.IsEnough)
        {
            Say(missVoices);
        }
        carrier.Help();
        yield return ball.Object.ScaleTo(new Vector2(1.2f, 0.2f) * ball.Object.LocalScale, 0.15f);
        ball.Hold(grip, funnel.Scale.X);
        IsCarrying = true;
        PointAtDrop();
    }

    private void CorrectDrop(ScopeDrop ball)
    {
        GameSounds.Effects?.PlayOneShot(landing);
        ball.Settle(seats[scopeIndex].Position);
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
