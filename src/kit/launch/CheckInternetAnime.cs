namespace Velundra.Kit;

/// <summary>A notice that speaks and goes by itself. The lines come in turn, none twice before all were heard.</summary>
public sealed class CheckInternetAnime : Component
{
    private const float Stays = 5;

    public List<SoundClip> listclicks = [];

    public void PlayRandomClickSound()
    {
        if (listclicks.Count > 0)
        {
            Sounds.PlayAt(Deck.Draw(listclicks));
        }
    }

    public void Hide() => Object.ActiveSelf = false;

    protected override void OnEnable()
    {
        PlayRandomClickSound();
        CancelCalls(Hide);
        CallLater(Hide, Stays);
    }
}
