namespace Velundra.Games.Skill.FeelingsLogic;

/// <summary>When everybody is well again, all of them play together.</summary>
public sealed partial class LOgicRespawnMf
{
    public RainbowSlide slide = null!;
    public SoundClip? surprise;
    public SoundClip? splashing;

    /// <summary>The rainbow comes down, and all slide. Later all jump into the puddles instead.</summary>
    protected override float Finale()
    {
        Run(Plays.Bring(Splashing) ? Splash() : Slide());
        return 8.6f;
    }

    private IEnumerator<Wait> Slide()
    {
        thing.Object.ScaleTo(0, 0.3f).Ease(Ease.InBack);
        slide.Object.ActiveSelf = true;
        slide.Object.MoveTo(Vector2.Zero, 0.8f).From(new Vector2(3, 12)).Ease(Ease.OutBounce);
        yield return Wait.Seconds(0.9f);
        winzumy.SayWhenQuiet(surprise);
        var riders = All();
        for (var i = 0; i < riders.Count; i++)
        {
            riders[i].Need<Puppet>().Order = 32 + i;
            (riders[i] as Person)?.Feel(Feeling.Glad);
            Run(slide.Ride(riders[i], new Vector2(-7.1f + i * 2.4f, -4.7f)));
            yield return Wait.Seconds(1.1f);
        }
    }

    /// <summary>One after the other jumps into the water, and again, and again.</summary>
    private IEnumerator<Wait> Splash()
    {
        thing.Object.ScaleTo(0, 0.3f).Ease(Ease.InBack);
        winzumy.SayWhenQuiet(splashing);
        var all = All();
        if (dog.Object.IsActive)
        {
            all.Add(dog.Need<Animal>());
        }
        for (var i = 0; i < all.Count; i++)
        {
            all[i].Need<Puppet>().Order = 32 + i;
            (all[i] as Person)?.Feel(Feeling.Glad);
            all[i].Object.JumpTo(new Vector2(-7.4f + i * 3.1f, -4.5f), 2, 0.7f);
        }
        yield return Wait.Seconds(0.7f);
        for (var jump = 0; jump < 5 * all.Count; jump++)
        {
            var one = all[jump % all.Count].Object;
            slide.Splash(one.Position);
            one.JumpTo(one.Position, 1.6f, 0.8f);
            yield return Wait.Seconds(0.26f);
        }
    }

    private List<Figure> All()
    {
        List<Figure> all = [.. children];
        if (zumi is not null)
        {
            all.Add(zumi);
        }
        return all;
    }
}
