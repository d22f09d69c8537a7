namespace Velundra.Games.Skill.Trash;

/// <summary>Wants a few taps until it gives way: a heap of sand over something, the cork of a bottle.</summary>
public sealed class Knocked : Component
{
    public int taps = 3;

    /// <summary>How much smaller each tap makes it.</summary>
    public float shrinks;
    public SoundClip? sound;
    public ParticleSystem? grains;

    private int left;

    public bool IsThere => Object.IsActive && left > 0;

    public void Appear()
    {
        left = taps;
        Object.ActiveSelf = true;
        Object.LocalScale = Vector2.One;
    }

    protected override void OnPress(Touch touch)
    {
        if (left == 0)
        {
            return;
        }
        left--;
        HandTutorial.Here?.Succeed();
        Sounds.PlayAt(sound, Position, 1, 1 + 0.15f * (taps - left));
        grains?.Position = Position;
        grains?.Play();
        if (left == 0)
        {
            Object.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => Object.ActiveSelf = IsThere);
        }
        else if (shrinks > 0)
        {
            Object.ScaleTo(Object.LocalScale - new Vector2(shrinks), 0.15f);
        }
        else
        {
            Object.PunchTurn(14, 0.4f, 3);
        }
    }
}
