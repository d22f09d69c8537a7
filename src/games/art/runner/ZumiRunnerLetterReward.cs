namespace Velundra.Games.Art.Runner;

/// <summary>
/// A letter by the way: always the next one that the word needs. It says its name as it comes near. A missed one waves goodbye and
/// comes again.
/// </summary>
public sealed class ZumiRunnerLetterReward : Component
{
    /// <summary>How far ahead of the runner it calls out, and how far behind him it is gone.</summary>
    public float calls = 8.5f;
    public float gone = 1.6f;

    public Label text = null!;

    /// <summary>Hangs high: one has to hop for it.</summary>
    public bool isHigh;

    private ZumiRunnerManager ms = null!;
    private char shown;
    private bool hasCalled;
    private bool isGone;

    /// <summary>It has flown away.</summary>
    [NotInScene]
    public bool IsMissed { get; private set; }

    private Letter Letter => Alphabet.Letter(shown);

    /// <summary>It will say its name before the runner is there.</summary>
    public bool CallsBefore(float x) => !hasCalled && Position.X - calls < x;

    /// <summary>Nobody gets it any more.</summary>
    public void Leave()
    {
        if (!isGone)
        {
            isGone = IsMissed = true;
            Object.StopTweens();
            Object.TurnBy(30, 0.5f);
            Object.MoveBy(new Vector2(1.5f, 7), 0.9f).Ease(Ease.InBack).Then(() => Object.Destroy());
            ms.Miss();
        }
    }

    protected override void OnStart()
    {
        ms = Find.First<ZumiRunnerManager>()!;
        Object.MoveBy(new Vector2(0, 0.18f), 0.8f).Ease(Ease.InOutSine).BackAndForth();
    }

    protected override void OnFrame()
    {
        if (isGone)
        {
            return;
        }
        if (ms.gameOver)
        {
            isGone = true;
            Object.ScaleTo(0, 0.3f).Ease(Ease.InBack).Then(() => Object.Destroy());
            return;
        }
        if (ms.NextLetter is { } next && next != shown)
        {
            shown = next;
            text.Text = next.ToString();
        }
        var way = Position.X - ms.runnerS.Position.X;
        if (way < calls && !hasCalled && ms.NextLetter is not null)
        {
            hasCalled = true;
            ms.Announce(this, Letter);
        }
        if (way < -gone)
        {
            Leave();
        }
    }

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Tag == "Player" && !isGone && ms.NextLetter is not null)
        {
            isGone = true;
            ms.Collect(this);
            if (Object.Child("Balloons") is { } balloons)
            {
                // Without their letter they are gone in no time.
                balloons.SetParent(null);
                balloons.MoveBy(new Vector2(1.5f, 7), 1.1f).Ease(Ease.InQuad).Then(() => balloons.Destroy());
            }
            Object.Destroy();
        }
    }
}
