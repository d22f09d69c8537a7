namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>The shower slides along its rail. The foam under it flies off as clouds, and drops stay.</summary>
public sealed class ShowerControl : CarTool
{
    /// <summary>Of the water, the mist and the bubbles, in a second.</summary>
    private const float Water = 46, Mist = 12, Bubbles = 9;

    /// <summary>How far to both sides it rinses.</summary>
    public float cleanVecinity = 1.1f;

    public float foamClearSpeed = 5;
    public float foamAwaySpeed = 1.2f;

    public ParticleSystem waterEffect = null!;
    public ParticleSystem waterCloudEffect = null!;
    public ParticleSystem bubblesEffect = null!;
    public SceneObject cloud = null!;
    public SoundClip? rushing;

    protected override Vector2? ToDo => Car.foamSprites.Where(patch => patch.Object.Tag == "")
        .OrderBy(patch => Math.Abs(patch.Position.X - Position.X)).Select(patch => (Vector2?)patch.Position).FirstOrDefault();

    protected override bool HasDone => Car.foamSprites.TrueForAll(patch => patch.Object.Tag != "");

    protected override Vector2 Aim(Vector2 place) => new(place.X, Target.Y);

    protected override Vector2 Rub(double time) => new((float)Math.Sin(time * 6) * 0.5f, 0);

    protected override void Work(Vector2 from, Vector2 to)
    {
        foreach (var patch in Car.foamSprites)
        {
            if (patch.Object.Tag != "" || Math.Abs(patch.Position.X - Position.X) > cleanVecinity)
            {
                continue;
            }
            Succeed();
            patch.Alpha -= patch.Alpha * Math.Clamp(FrameConsistentSmoothnes.Smoothness(foamClearSpeed), 0, 1);
            patch.Object.LocalScale = new Vector2(0.5f + 0.7f * patch.Alpha);
            patch.Position -= new Vector2(0, foamAwaySpeed * Clock.Delta);
            if (patch.Alpha <= 0.12f)
            {
                patch.Object.Tag = "rinsed";
                patch.Alpha = 0;
                Car.Drip(patch.Position);
                FlyOff(patch.Position);
            }
        }
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        Pour(Works ? 1 : 0);
    }

    protected override void OnDisable() => Pour(0);

    private void Pour(float strength)
    {
        (waterEffect.Rate, waterCloudEffect.Rate, bubblesEffect.Rate) = (Water * strength, Mist * strength, Bubbles * strength);
        if (strength > 0 && GameSounds.Trail is { Clip: null } silent)
        {
            silent.Play(rushing);
        }
        else if (strength == 0 && GameSounds.Trail is { Clip: not null } sound && sound.Clip == rushing)
        {
            sound.Clip = null;
        }
    }

    private void FlyOff(Vector2 from)
    {
        var made = cloud.Copy(null, from);
        Sounds.PlayAt(Content.Sound("effects/bubble"), from, 0.6f);
        made.MoveBy(new Vector2(Chance.Range(-3f, 3f), 9.5f), 9).Ease(Ease.InOutSine).Then(() => made.Destroy());
        made.ScaleTo(made.LocalScale, 0.5f).From(new Vector2(0.3f)).Ease(Ease.OutBack);
    }
}
