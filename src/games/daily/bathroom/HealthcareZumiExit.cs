namespace Velundra.Games.Daily.Bathroom;

/// <summary>Zumi comes back in his pyjamas, with his fur as the child has blown it, and says good night.</summary>
public sealed class HealthcareZumiExit : BathroomScene
{
    public Fur fur = null!;

    /// <summary>Seconds of his good night, before the party.</summary>
    private const float GoodNight = 7;

    /// <summary>For a touch on him.</summary>
    public void Giggle() => GameSounds.Effects?.PlayOneShot(Content.Sound("bathroom/giggle"));

    protected override void OnStart()
    {
        base.OnStart();
        Run(SayGoodbye());
    }

    private IEnumerator<Wait> SayGoodbye()
    {
        var evening = Find.First<ZumiToothbrushManager>();
        var look = evening?.Blown ?? FurLook.Ball;
        fur.Set(look);
        // While the room opens, his pictures from that side are made ready.
        zumi.Turn(Vector2.UnitX);
        yield return Wait.Seconds(0.3f);
        DashRight();
        yield return Wait.Seconds(1.3f);
        evening?.OnRewardCompleted();
        Find.Named<WinHandler>("WinManager")?.OnWin(GoodNight);
        if (Find.All<Zumi>(inactive: true).FirstOrDefault(other => other != zumi) is { } dancer)
        {
            fur.GoWith(dancer.Need<Puppet>(), 2);
        }
        yield return dialogue.Say(Line(look == FurLook.Ball ? "night-ball" : "night-side"), 0.2f);
        zumi.Wave();
        yield return Wait.Seconds(1.6f);
        zumi.Sleep();
    }
}
