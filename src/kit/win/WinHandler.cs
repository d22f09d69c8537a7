using Velundra.App;

namespace Velundra.Kit;

/// <summary>
/// What every won game ends with: a star in the wallet, a celebration, Zumi's cheer, and the way on. Games find it by
/// the object's name "WinManager".
/// </summary>
public sealed class WinHandler : Component
{
    /// <summary>Celebrations, switched off until one is drawn.</summary>
    public List<SceneObject> categoryWin = [];

    public AudioSource? winZumy;

    public List<SoundClip> allVoiceZumy = [];

    /// <summary>Hidden when the celebration comes.</summary>
    public List<SceneObject> loadMain = [];

    /// <summary>Every call pays a star, so games call it once for each win.</summary>
    public void OnWin()
    {
        ReturnProtocol.GrantStar();
        HideExits();
        Run(Sequence());
    }

    internal static void HideExits()
    {
        if (Find.Named("ExitePrefabs") is { } exits)
        {
            exits.ActiveSelf = false;
        }
        else
        {
            Log.Warn("The scene has no ExitePrefabs to hide");
        }
    }

    private IEnumerator<Wait> Sequence()
    {
        Run(Celebrate());
        yield return Wait.Seconds(4.5f);
        yield return Wait.Seconds(4.5f);
        LoadSavedScene();
    }

    private IEnumerator<Wait> Celebrate()
    {
        yield return Wait.Seconds(0.5f);
        foreach (var image in loadMain)
        {
            image.ActiveSelf = false;
        }
        if (categoryWin.Count == 0)
        {
            yield break;
        }
        var celebration = Chance.Pick(categoryWin);
        celebration.ActiveSelf = true;
        var particles = celebration.GetBelow<ParticleSystem>().FirstOrDefault();
        particles?.Play();
        yield return Wait.Seconds(particles is null ? 0.5f : particles.Duration + particles.LongestLifetime);
        if (winZumy is not null && allVoiceZumy.Count > 0)
        {
            winZumy.Clip = Chance.Pick(allVoiceZumy);
            winZumy.Play();
        }
    }

    private void LoadSavedScene()
    {
        ReturnProtocol.MarkWon();
        ReturnProtocol.LoadSavedScene();
    }
}
