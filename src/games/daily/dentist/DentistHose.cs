namespace Velundra.Games.Daily.Dentist;

/// <summary>The hungry hose swallows spots. Beside them it tickles.</summary>
public sealed class DentistHose : DentistGame_Drag
{
    /// <summary>So near it draws a spot in.</summary>
    public float reach = 0.7f;

    /// <summary>Where it comes from; the tube hangs between.</summary>
    public SceneObject from = null!;
    public LineRenderer tube = null!;

    /// <summary>What it might be mistaken for: the tongue, the nose.</summary>
    public SceneObject tongue = null!;
    public SceneObject nose = null!;

    private const int Links = 18;

    private float tickles;

    /// <summary>Seconds that the tube has swayed: in a hand it does, on its hook it hangs still.</summary>
    private float swayed;
    private StainStep step = null!;

    protected override Vector2? ToDo => Stains.MinBy(stain => Vector2.Distance(stain.Position, Tip))?.Position;

    private static IReadOnlyList<DentistGame_Stain> Stains => [.. Find.All<DentistGame_Stain>().Where(stain => !stain.shrinking)];

    protected override void Work(Vector2 from, Vector2 to)
    {
        var isBusy = false;
        foreach (var stain in Stains)
        {
            if (Vector2.Distance(stain.Position, to) < reach * Help)
            {
                stain.Clean(this);
                isBusy = true;
            }
        }
        if (isBusy)
        {
            Succeed();
            tickles = 0;
            return;
        }
        var other = Vector2.Distance(to, tongue.Position) < 1 ? "tongue" : Vector2.Distance(to, nose.Position) < 0.8f ? "nose" : "";
        tickles = other == "" ? 0 : tickles + Clock.Delta;
        if (tickles > 0.7f)
        {
            tickles = -8;
            Audio.PlaySFX("Giggle");
            GameSounds.Narrator.Remark(Content.Sound($"dentist/{other}"));
        }
    }

    protected override void OnStart()
    {
        step = Find.First<StainStep>()!;
        tube.Points = new Vector2[Links + 1];
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // He holds still for the doctor.
        step.zumiAnim?.Speed = Works && Vector2.Distance(Tip, step.mouth!.Position) < 3 ? 0.5f : 1;
    }

    protected override void OnLateFrame()
    {
        var (start, end) = (Object.ToWorld(new Vector2(1.15f, 0)), from.Position);
        var slack = Math.Min(1, Vector2.Distance(start, end) / 4);
        swayed += Works ? Clock.Delta : 0;
        for (var i = 0; i <= Links; i++)
        {
            var share = (float)i / Links;
            // Both ends are tied.
            var hang = MathF.Sin(share * MathF.PI) * slack;
            tube[i] = Vector2.Lerp(start, end, share) + new Vector2(0.35f * (float)Math.Sin(share * Math.PI * 2 + swayed), -1.2f) * hang;
        }
        var lean = Math.Clamp(-Velocity.X * 1.4f, -16, 16);
        Object.Angle += (lean - Object.Angle) * FrameConsistentSmoothnes.Smoothness(9);
    }
}
