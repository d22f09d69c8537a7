using Velundra.Ui;

namespace Velundra.Games.Daily.SearchAndFind;

/// <summary>
/// One of the forty lost things. If it is looked for, it comes to the middle, grows, says its name and flies up to its shadow. Its
/// parent is its holder, which carries it.
/// </summary>
public sealed class SearchAndFindItem : Component
{
    /// <summary>How quickly a found thing comes, and how quickly it grows.</summary>
    private const float Pace = 6, Growth = 4;

    private const float Glance = 0.5f, ShownFor = 1.8f, GoesFor = 0.7f;

    /// <summary>A mouse runs off with what it uses so often before it gives up.</summary>
    private const int Escapes = 2;

    /// <summary>As it is written.</summary>
    public string name = "";

    /// <summary>How it is hidden.</summary>
    public Hiding way;

    /// <summary>Its spoken name.</summary>
    public SoundClip? clip;

    public float scaleUpVal = 1.5f;

    /// <summary>Only the thing itself is lifted before everything else, not what hangs on it.</summary>
    public bool dontChangeChildrenLayers;

    private int escaped;

    [NotInScene]
    public SearchAndFindManager sfms { get; set; } = null!;

    /// <summary>Its shadow above.</summary>
    [NotInScene]
    public ImageView? itemUI { get; set; }

    [NotInScene]
    public Vector2 itemPos { get; private set; }

    [NotInScene]
    public bool selected { get; private set; }

    [NotInScene]
    public bool played { get; private set; }

    public Picture? Picture => Need<SpriteRenderer>().Picture;

    /// <summary>What a finger touches next to get it: its outermost cover, or the thing itself.</summary>
    public SceneObject NextTouch => Before.LastOrDefault(cover => !cover.IsOpen)?.Object ?? Object;

    /// <summary>What the mice used it for, where they have something to say.</summary>
    public SoundClip? Told => clip is not null && Content.HasSound($"{clip.Name}-told") ? Content.Sound($"{clip.Name}-told") : null;

    public int Covers => Before.Length;

    public int CoversLeft => Before.Count(cover => !cover.IsOpen);

    private SceneObject Holder => Object.Parent!;

    /// <summary>From the innermost to the outermost.</summary>
    private Cover[] Before => field ??= [.. Holder.Parent!.GetBelow<Cover>()];

    /// <summary>"First catch me!", says the mouse that uses it: whoever touches that one means the thing, if it is looked for.</summary>
    public void BeGivenUp()
    {
        if (sfms.targetItems.Contains(this))
        {
            BeTaken();
        }
    }

    protected override void OnPress(Touch touch) => BeTaken();

    private void BeTaken()
    {
        if (CoversLeft > 0)
        {
            // Whoever takes hold of the corner that looks out pulls the cover away.
            NextTouch.Need<Cover>().Open();
        }
        else if (sfms.inAnimation || selected)
        {
            return;
        }
        else if (sfms.targetItems.Contains(this))
        {
            if (way == Hiding.Used && escaped < Escapes)
            {
                escaped++;
                sfms.RunOff(Holder.Parent!);
            }
            else
            {
                BeFound();
            }
        }
        else
        {
            Object.Refuse();
            sfms.Sneeze(this);
        }
    }

    protected override void OnFrame()
    {
        if (!selected)
        {
            return;
        }
        Holder.Position = Vector2.Lerp(Holder.Position, itemPos, FrameConsistentSmoothnes.Smoothness(Pace));
        Holder.LocalScale = Vector2.Lerp(Holder.LocalScale, new Vector2(scaleUpVal), FrameConsistentSmoothnes.Smoothness(Growth));
        if (!played && Holder.Position.Length() < 10)
        {
            played = true;
            Run(SelectItem());
        }
    }

    /// <summary>Nobody looks for it, but a mouse needs it now: whoever guesses has ever less to choose from.</summary>
    public void BeTakenAway()
    {
        Need<BoxCollider>().Enabled = false;
        Holder.ScaleTo(0, 0.4f).Ease(Ease.InBack).Then(() => Holder.ActiveSelf = false);
    }

    private void BeFound()
    {
        selected = true;
        sfms.inAnimation = true;
        sfms.Found(this);
        Need<SpriteRenderer>().Order = 102;
        if (!dontChangeChildrenLayers)
        {
            foreach (var part in Object.GetBelow<SpriteRenderer>().Append(Need<SpriteRenderer>()))
            {
                part.Order = 109;
            }
        }
    }

    private IEnumerator<Wait> SelectItem()
    {
        sfms.targetItems.Remove(this);
        sfms.PlaySuccessSound(this);
        sfms.Run(ObjectIdentfier.ShowObjectNameAndDissapear(name, ShownFor + GoesFor));
        sfms.selectedPanel.Switch(true);
        Need<BoxCollider>().Enabled = false;
        // Who looks for the next one already needn't admire it.
        yield return new Impatience().Next(Glance, ShownFor);
        itemPos = new Vector2(0, 25);
        itemUI?.TintTo(new Color(1, 1, 1), 0.3f);
        itemUI?.Object.PunchScale(0.3f, 0.6f, 3);
        yield return Wait.Seconds(GoesFor);
        sfms.selectedPanel.Switch(false);
        sfms.GoOn();
    }
}
