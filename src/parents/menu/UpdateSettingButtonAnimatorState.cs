namespace Velundra.Parents.Menu;

/// <summary>Small signs that tell whether effects and music can be heard; it also gives the bell its list.</summary>
public sealed class UpdateSettingButtonAnimatorState : Component
{
    public DropdownHandler? dh;
    public DropDown? dd;
    public Animator? animEffect;
    public Animator? animMusic;

    protected override void OnEnable()
    {
        dh ??= DropdownHandler.Here;
        if (dh is not null && dd is not null)
        {
            dh.Use(dd);
        }
    }

    protected override void OnFrame()
    {
        animEffect?.Set("Music", SoundSettings.EffectsOn);
        animMusic?.Set("Music", SoundSettings.MusicOn);
    }
}
