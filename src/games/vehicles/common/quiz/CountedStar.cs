namespace Velundra.Games.Vehicles.Common;

/// <summary>A star that a child counts: touched, it jumps, says its number and bears it from then on. Steam may lie over it; a finger wipes it off.</summary>
public sealed class CountedStar : Component
{
    /// <summary>In design pixels: how high it jumps, and how far a finger wipes.</summary>
    private const float Jump = 42, Wipes = 60;

    private static readonly int[] Scale = [0, 2, 4, 5, 7, 9, 11, 12];

    /// <summary>What jumps, within what drifts on the water.</summary>
    public Element face = null!;
    public Element floating = null!;
    public Label number = null!;
    public ImageView? steam;
    public ParticleSystem? sparks;
    public SoundClip? sound;

    private Element element = null!;
    private StarQuestionView? view;
    private bool wasClear = true;
    private bool isWiped;

    /// <summary>1 for the first that was touched; 0 before.</summary>
    public int Number { get; private set; }

    /// <summary>Nothing lies over it.</summary>
    public bool IsClear => steam is null || !steam.Object.ActiveSelf || isWiped;

    /// <param name="asked">Whose star it is.</param>
    /// <param name="isHidden">Under steam.</param>
    public void Begin(StarQuestionView asked, bool isHidden)
    {
        view = asked;
        steam?.Object.ActiveSelf = isHidden;
        number.Object.ActiveSelf = false;
    }

    public void Touch()
    {
        // The touch that wiped it hasn't counted it.
        if (!wasClear || view is null)
        {
            return;
        }
        var isNew = Number == 0;
        if (isNew)
        {
            Show(view.CountNext());
            sparks?.Play();
        }
        Leap(isNew);
        if (isNew)
        {
            view.Tell();
        }
        else
        {
            view.CountAgain();
        }
    }

    /// <summary>Bears this number from now on; 0 is none.</summary>
    internal void Show(int count)
    {
        Number = count;
        number.Text = $"{Number}";
        number.Object.ActiveSelf = Number > 0;
        number.Object.ScaleTo(1, 0.3f).From(new Vector2(0.2f)).Ease(Ease.OutBack);
    }

    /// <summary>Jumps and says its number.</summary>
    /// <param name="isCounted">Just now. Later its number is only its name, and lets whoever speaks finish.</param>
    /// <returns>How long it speaks.</returns>
    internal float Leap(bool isCounted = true)
    {
        this.Change(0, 1, 0.4f, part => face.AnchoredPosition = new Vector2(0, Jump * MathF.Sin(part * MathF.PI)));
        face.Object.Hop(0.2f);
        Sounds.PlayAt(sound, Position, 0.8f, MathF.Pow(2, Scale[(Number - 1) % Scale.Length] / 12f));
        var word = Content.Sound($"Audio/Numbers/{Number}");
        if (isCounted)
        {
            GameSounds.Narrator.SayNext(word);
        }
        else
        {
            GameSounds.Narrator.SayName(word, true);
        }
        return word?.Length ?? 0.5f;
    }

    /// <summary>Takes the steam off.</summary>
    internal void Clear()
    {
        if (!IsClear)
        {
            isWiped = true;
            steam!.FadeTo(0, 0.3f);
            steam!.Object.ScaleTo(1.5f, 0.3f);
            view?.Wipe();
        }
    }

    internal void Drift(Vector2 way) => floating.AnchoredPosition = way;

    protected override void OnCreate()
    {
        element = Need<Element>();
        steam ??= floating.Object.Child("Steam")?.Get<ImageView>();
        Need<Button>().Clicked += Touch;
    }

    protected override void OnFrame()
    {
        foreach (var touch in Touches.All)
        {
            if (touch.Phase == TouchPhase.Began)
            {
                wasClear = IsClear;
            }
            if (element.Contains(touch.World, Wipes))
            {
                Clear();
            }
        }
    }
}
