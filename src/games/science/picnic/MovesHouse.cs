namespace Velundra.Games.Science.Picnic;

/// <summary>Lives in the tall grass: before the mower comes it packs its cherry and moves to where nobody mows.</summary>
public sealed class MovesHouse : Component
{
    private const float Notices = 2.9f;

    public SceneObject mower = null!;
    public SceneObject newHouse = null!;
    public SoundClip? voice;

    private bool hasMoved;

    protected override void OnFrame()
    {
        if (!hasMoved && Vector2.Distance(mower.Position, Position) < Notices)
        {
            hasMoved = true;
            Need<SpriteRenderer>().Order = 12;
            Object.JumpTo(newHouse.Position, 0.35f, 2.2f, 7);
            Find.Named<Zumi>("Zumi")?.Get<AudioSource>().SayWhenQuiet(voice);
        }
    }
}
