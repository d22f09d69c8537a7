namespace Velundra.Games.Science.Picnic;

/// <summary>A hungry bin. It stretches for what comes near, and sneezes out what it can't stand.</summary>
public sealed class TrashBinPicnic : Component
{
    public TrashBinType binType;
    public SceneObject dropPoint = null!;
    public ParticleSystem? pa;
    public SoundClip? gulp;

    private bool isHovered;

    public bool ContainsPoint(Vector2 point) => Need<Collider>().Contains(point);

    public void SetHover(bool hovers)
    {
        if (hovers != isHovered)
        {
            isHovered = hovers;
            Object.ScaleTo(hovers ? new Vector2(1.06f, 1.12f) : Vector2.One, 0.15f).Ease(Ease.OutBack);
        }
    }

    public void PlayDropAnimation()
    {
        SetHover(false);
        pa?.Play();
        Sounds.PlayAt(gulp, Position);
        CallLater(() => Object.Hop(0.1f), 0.25f);
    }

    protected override void OnPress(Touch touch) => Object.Hop(0.08f);
}
