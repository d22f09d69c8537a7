namespace Velundra.Wardrobe;

/// <summary>Puts on Zumi what the store says he wears, whoever has written it there.</summary>
public sealed class PlayerTShirt : Component
{
    /// <summary>One for each place of the shop.</summary>
    public List<SceneObject> Shirts = [];
    public SceneObject? LoadParticle;
    public ParticleSystem? particleSystem;
    public AudioSource? audioSource;
    public SoundClip? shirtSelection;
    public List<SoundClip> shirtsAudio = [];
    public AudioSource? shirtsoSource;

    /// <summary>What he only tried on there is off then.</summary>
    public FittingRoom? fittingRoom;

    /// <summary>None yet, so that the first one is always put on.</summary>
    [NotInScene]
    public int currentShirtIndex { get; private set; } = -2;

    public void SetShirt(int ShirtIndex)
    {
        if (ShirtIndex == currentShirtIndex)
        {
            return;
        }
        currentShirtIndex = ShirtIndex;
        fittingRoom?.Leave();
        for (var i = 0; i < Shirts.Count; i++)
        {
            Shirts[i].ActiveSelf = i == ShirtIndex;
        }
        Store.Set(Clothes.Selected, ShirtIndex);
        if (LoadParticle is not null)
        {
            LoadParticle.ActiveSelf = true;
            particleSystem?.Play();
            audioSource?.Play(shirtSelection);
        }
    }

    public void LoadShirt() => SetShirt(Store.Int(Clothes.Selected, -1));

    /// <summary>For buttons and animations of a scene.</summary>
    public void playeMusic(int number) => shirtsoSource?.Play(shirtsAudio[number]);

    protected override void OnStart()
    {
        LoadShirt();
        // What he comes in is nothing new.
        LoadParticle.Switch(false);
        audioSource?.Stop();
    }

    protected override void OnFrame() => LoadShirt();
}
