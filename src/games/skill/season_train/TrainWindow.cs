namespace Velundra.Games.Skill.SeasonTrain;

/// <summary>The wide window. The year passes by in it, one season after the other, and never the other way round.</summary>
public sealed class TrainWindow : Component
{
    private const int Seasons = 4;

    /// <summary>From spring to winter; side by side they are one land.</summary>
    public List<SceneObject> lands = [];

    /// <summary>From one to the next, in pixels of the drawing; they overlap by one.</summary>
    public float width = 1059;

    public SceneObject blind = null!;
    public RubOff steam = null!;

    /// <summary>What is above the clouds.</summary>
    public SceneObject sky = null!;

    public SoundClip? whistle;
    public SoundClip? rails;
    public SoundClip? rolling;

    /// <summary>Seasons that have passed, and parts of one; and how many will have when it stops.</summary>
    private float way;
    private int goal;
    private Tween? ride;

    private bool isDown;

    /// <summary>One can see where the train is.</summary>
    public bool IsClear => !isDown && (steam.IsDone || !steam.Object.ActiveSelf);

    /// <summary>What clears it, for the hint hand.</summary>
    public (SceneObject? Thing, SceneObject? Place) Next => isDown ? (blind, null) : IsClear ? default : (steam.from, steam.to);

    /// <summary>Goes on to a season; a whole year where it is here already.</summary>
    public void RideTo(int season)
    {
        GameSounds.Effects?.PlayOneShot(whistle);
        var stops = (season - goal % Seasons + Seasons - 1) % Seasons + 1;
        Ride(stops, 1.2f + stops * 0.6f);
    }

    public void Ride(int stops, float seconds)
    {
        GameSounds.Effects?.PlayOneShot(rails);
        goal += stops;
        ride?.Stop();
        ride = this.Change(way, goal, seconds, Show).Ease(Ease.InOutSine);
    }

    public void StandIn(int season) => Show(goal = season);

    /// <summary>A tap on the blind lets it up.</summary>
    public void TurnBlind() => DrawBlind(false);

    public void DrawBlind(bool down)
    {
        if (down != isDown)
        {
            isDown = down;
            GameSounds.Effects?.PlayOneShot(rolling);
            blind.MoveLocalYTo(down ? 0 : 4.7f, 0.6f).Ease(down ? Ease.OutBounce : Ease.InOutSine);
        }
    }

    /// <summary>Somebody has breathed on it; a finger wipes it clear.</summary>
    public void Fog()
    {
        steam.Object.ActiveSelf = true;
        steam.Begin();
    }

    /// <summary>The land sinks away.</summary>
    public void Fly()
    {
        GameSounds.Effects?.PlayOneShot(whistle);
        sky.ActiveSelf = true;
        var high = sky.LocalPosition.Y;
        sky.MoveLocalYTo(0, 2.6f).Ease(Ease.InOutSine);
        foreach (var land in lands)
        {
            land.MoveLocalYTo(-high, 2.6f).Ease(Ease.InOutSine);
        }
    }

    private void Show(float passed)
    {
        way = passed;
        for (var season = 0; season < Seasons; season++)
        {
            // From two before the window to two behind it.
            var place = ((season - way + 2) % Seasons + Seasons) % Seasons - 2;
            lands[season].ActiveSelf = Math.Abs(place) < 1;
            lands[season].LocalPosition = new Vector2(place * width / Screen.PixelsPerUnit, 0);
        }
    }
}
