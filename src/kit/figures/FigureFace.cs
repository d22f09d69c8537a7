namespace Velundra.Kit;

/// <summary>Eyes that look, blink and follow, and a mouth that speaks.</summary>
internal sealed class FigureFace
{
    private static readonly Vector2 MostFace = new(18, 6);
    private static readonly Vector2 MostGlance = new(7, 6);
    private Puppet puppet = null!;
    private PuppetJoint muzzle = null!;
    private PuppetJoint nose = null!;
    private PuppetJoint eyes = null!;
    private PuppetJoint brows = null!;
    private PuppetJoint[] pupils = [];

    private Vector2 target;
    private float targetFor;
    private Vector2 wander;
    private float wanderFor;
    private Vector2 turned;
    private Vector2 turnedSpeed;
    private Vector2 glance;
    private Vector2 glanceSpeed;
    private float blinkIn = Chance.Range(0.8f, 3.5f);
    private float blink = -1;
    private float open;
    private float silentFor = 1;
    private bool isRound;
    private float formFor;
    private float browsUp;
    private float attention;

    /// <summary>Where the head turns with the face, from -1 to 1. It does so for what it follows, not for a mere glance.</summary>
    public float Side => turned.X / MostFace.X * attention;

    public bool IsTalking => silentFor < 0.35f;

    /// <summary>From 0 to 1, softly: how much the body may speak, too.</summary>
    public float Talk { get; private set; }

    /// <summary>A new stressed syllable has just begun.</summary>
    public bool IsBeat { get; private set; }

    public void Wear(Puppet worn)
    {
        puppet = worn;
        (muzzle, nose) = (worn.Joint("muzzle"), worn.Joint("nose"));
        (eyes, brows) = (worn.Joint("eyes"), worn.Joint("brows"));
        pupils = [worn.Joint("pupil-left"), worn.Joint("pupil-right")];
    }

    public void LookAt(Vector2 place, float seconds) => (target, targetFor) = (place, seconds);

    public void Live(float seconds, float awake, float loudness, Vector2 posedFace, Vector2 posedGlance)
    {
        Speak(seconds, loudness);
        Blink(seconds, awake);
        Look(seconds, awake);
        var shift = turned * awake + posedFace;
        var nod = new Vector2(0, open * 3.5f);
        (muzzle.MoreX, muzzle.MoreY) = (shift.X * 1.15f, shift.Y + nod.Y);
        nose.MoreX = shift.X * 0.2f;
        (eyes.MoreX, eyes.MoreY) = (shift.X, shift.Y + nod.Y * 0.6f);
        (brows.MoreX, brows.MoreY) = (shift.X, shift.Y + nod.Y * 0.3f - browsUp);
        foreach (var pupil in pupils)
        {
            (pupil.MoreX, pupil.MoreY) = (glance.X * awake + posedGlance.X, glance.Y * awake + posedGlance.Y);
        }
    }

    /// <summary>The eyes go first and fast, the face comes after.</summary>
    private void Look(float seconds, float awake)
    {
        targetFor -= seconds;
        wanderFor -= seconds;
        if (wanderFor <= 0)
        {
            // Mostly it looks at the child.
            wander = Chance.OneIn(2) ? new Vector2(Chance.Pick([-1f, -0.8f, 0.8f]), Chance.Range(-0.6f, 0.5f)) : Vector2.Zero;
            wanderFor = wander == Vector2.Zero ? Chance.Range(1.2f, 3f) : Chance.Range(0.7f, 1.6f);
        }
        var towards = wander * (IsTalking ? 0.4f : 1);
        if (targetFor > 0 && awake > 0.5f)
        {
            var way = target - puppet.PlaceOf("nose");
            towards = way / Math.Max(3.5f, way.Length() * 1.05f) * new Vector2(1, -1);
        }
        attention += ((targetFor > 0 ? 1 : 0) - attention) * Math.Min(1, 6 * seconds);
        glance = Smooth.Damp(glance, towards * MostGlance, ref glanceSpeed, 0.05f, seconds);
        turned = Smooth.Damp(turned, towards * MostFace * 0.8f, ref turnedSpeed, 0.16f, seconds);
    }

    private void Blink(float seconds, float awake)
    {
        blinkIn -= seconds;
        if (blinkIn <= 0 && blink < 0)
        {
            blink = 0;
            blinkIn = Chance.OneIn(5) ? 0.28f : Chance.Range(1.8f, 5.5f);
        }
        if (blink >= 0)
        {
            blink += seconds;
        }
        puppet.LidsNow = puppet.Lids is not ("" or "sad" or "angry") || awake < 0.5f ? null : blink switch
        {
            < 0 => null,
            < 0.017f => "half",
            < 0.1f => "closed",
            < 0.12f => "half",
            _ => null,
        };
        blink = blink > 0.12f ? -1 : blink;
    }

    private void Speak(float seconds, float loudness)
    {
        IsBeat = false;
        silentFor = loudness > 0.1f ? 0 : silentFor + seconds;
        formFor -= seconds;
        if (loudness > 0.22f && (open < 0.16f || formFor < 0))
        {
            // Each syllable has its own form.
            isRound = !isRound && Chance.OneIn(3);
            formFor = Chance.Range(0.13f, 0.24f);
            IsBeat = loudness > 0.3f && open < 0.3f;
        }
        var speed = loudness > open ? 28 : 16;
        open += (loudness - open) * Math.Min(1, speed * seconds);
        Talk += ((IsTalking ? 1 : 0) - Talk) * Math.Min(1, 5 * seconds);
        browsUp += ((IsBeat ? 14 : 0) - browsUp) * Math.Min(1, (IsBeat ? 30 : 5) * seconds);
        var speaks = open > 0.09f;
        // The open mouth laughs: whoever is sad or angry speaks with a round one.
        var laughs = puppet.Mouth is "smile" or "open" or "round";
        puppet.MouthNow = speaks ? isRound || !laughs ? "round" : "open" : null;
        // Laughing, the mouth stands open; speaking, as far as the voice is loud.
        puppet.MouthSize = speaks
            ? new Vector2(0.78f + 0.2f * Math.Min(1, open * 1.4f), 0.4f + 0.65f * Math.Min(1, open * 1.3f))
            : Vector2.One;
    }
}
