namespace Velundra.Games.Skill.Gun;

/// <summary>A lost thing in its bubble that the child can pop.</summary>
public sealed class ClickableObject : Component
{
    /// <summary>So long a popped bubble still catches fingers: a double tap must not hit what flies behind it.</summary>
    private const float Afterglow = 0.3f;

    private readonly Color red = new(1, 0, 0, 1);
    private Animator? mascot;
    private ParticleSystem? particles;
    private SpriteRenderer? spriteRenderer;
    private Color startColor;
    private GunManager? manager;
    private AudioSource? soundOfRed;
    private AudioSource? soundwin;
    private LostThing? thing;
    private bool isDestroying;

    /// <summary>It has been popped and is about to go.</summary>
    public bool IsFound => isDestroying;

    protected override void OnStart()
    {
        mascot = Find.Tagged("ZumyHelpMe")?.Get<Animator>();
        particles = Object.GetBelow<ParticleSystem>().FirstOrDefault();
        spriteRenderer = Get<SpriteRenderer>();
        startColor = spriteRenderer?.Tint ?? default;
        manager = Find.Named<GunManager>("PolicCar");
        soundOfRed = Find.Named<AudioSource>("soundOfRed");
        soundwin = Find.Named<AudioSource>("Soundwin");
        thing = Get<LostThing>();
    }

    /// <summary>At once, not when the finger lifts: by then the bubble would be elsewhere.</summary>
    protected override void OnPress(Touch touch)
    {
        if (isDestroying)
        {
            return;
        }
        if (Object.Tag == GunManager.Wanted && manager is { IsWindy: true } && thing is { HasDodged: false })
        {
            thing.Dodge();
        }
        else if (Object.Tag == GunManager.Wanted)
        {
            BeFound();
        }
        else
        {
            Refuse();
        }
    }

    private void BeFound()
    {
        particles?.Play();
        soundwin?.Play();
        if (spriteRenderer is not null)
        {
            manager?.Catch(spriteRenderer);
            spriteRenderer.Visible = false;
        }
        thing?.Unwrap();
        mascot?.Trigger("LoadScene");
        Run(DestroyAfterDelay());
    }

    private void Refuse()
    {
        if (spriteRenderer is not null)
        {
            spriteRenderer.Tint = red;
            CallLater(RestoreColor, 0.2f);
        }
        soundOfRed?.Play();
        thing?.Wobble();
        manager?.AddTime();
        manager?.HadTrouble();
        manager?.Blow();
    }

    private void RestoreColor() => spriteRenderer!.Tint = startColor;

    private IEnumerator<Wait> DestroyAfterDelay()
    {
        isDestroying = true;
        yield return Wait.Seconds(Afterglow);
        Get<Collider>()?.Enabled = false;
        yield return Wait.Seconds(1 - Afterglow);
        manager?.DestroyedObject(Object);
        Object.Destroy();
    }
}
