namespace Velundra.Games.Daily.Bathroom;

/// <summary>The lamp: each tap makes it evening or day in the bathroom.</summary>
public sealed class healthCarelamp : Component
{
    public SceneObject onLamp = null!;
    public SceneObject offLamp = null!;

    /// <summary>Lies over the room while the lamp is off.</summary>
    public SpriteRenderer dark = null!;
    public SoundClip? clip;
    public SoundClip? remark;

    public void TurnLight()
    {
        onLamp.ActiveSelf = !onLamp.ActiveSelf;
        offLamp.ActiveSelf = !onLamp.ActiveSelf;
        dark.FadeTo(onLamp.ActiveSelf ? 0 : 0.42f, 0.25f);
        GameSounds.Effects?.PlayOneShot(clip);
        if (offLamp.ActiveSelf)
        {
            GameSounds.Narrator.Remark(remark);
        }
    }

    protected override void OnStart() => dark.Alpha = 0;

    protected override void OnClick(Touch touch)
    {
        Object.PunchTurn(14, 0.8f, 4);
        TurnLight();
    }
}
