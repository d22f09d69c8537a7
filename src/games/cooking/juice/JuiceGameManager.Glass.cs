using Velundra.Games.Cooking.Common.Products;

namespace Velundra.Games.Cooking.Juice;

/// <summary>From the press into the glass: the juice runs, Zumi may have been quicker, and ice floats in it.</summary>
public sealed partial class JuiceGameManager
{
    /// <summary>Zumi's long straw.</summary>
    public SceneObject straw = null!;
    public SoundClip? sipVoice;
    public SoundClip? sip;

    /// <summary>Cubes in their bowl, and the glass that takes them.</summary>
    public SceneObject iceBowl = null!;
    public List<Carried> ice = [];
    public DropPlace iceInGlass = null!;
    public SoundClip? iceVoice;
    public SoundClip? clink;

    /// <summary>Ice-cubes float in the glass until they have melted in the shop.</summary>
    private IEnumerator<Wait> Cool()
    {
        jar.Need<DropPlace>().Enabled = false;
        iceBowl.ActiveSelf = true;
        iceInGlass.Object.ActiveSelf = true;
        iceInGlass.Taken += Float;
        Say([iceVoice!]);
        AimDrag(ice[0].Object, iceInGlass.Object);
        Hint?.SetTutorial("drag");
        yield return Wait.Until(() => ice.TrueForAll(cube => cube.IsAtHome));
        yield return Wait.Seconds(0.5f);
        iceInGlass.Object.ActiveSelf = false;
        iceBowl.ScaleTo(0, 0.3f).Ease(Ease.InBack).Then(() => iceBowl.ActiveSelf = false);
    }

    private void Float(Carried cube)
    {
        GameSounds.Effects?.PlayOneShot(clink);
        var juice = made.Juice!;
        juice.Splash();
        cube.Object.SetParent(made.Object);
        cube.Object.Layer = made.Object.Layer;
        cube.Need<SpriteRenderer>().Order = 4;
        var number = ice.IndexOf(cube);
        var place = juice.Object.LocalPosition + new Vector2(0.72f * number - 0.4f, juice.Surface - 0.15f - 0.22f * number);
        cube.Object.StopTweens();
        cube.Object.MoveLocalTo(place, 0.3f).Ease(Ease.OutBack).Then(() => cube.Object.MoveLocalTo(place - new Vector2(0, 0.07f), 0.9f).Ease(Ease.InOutSine).BackAndForth(60));
        cube.Object.ScaleTo(0.8f, 0.3f);
        if (ice.Find(other => !other.IsAtHome) is { } next)
        {
            AimDrag(next.Object, iceInGlass.Object);
        }
    }

    /// <summary>Zumi couldn't wait: most of it is gone, and the child fills the glass once more.</summary>
    private IEnumerator<Wait> SipAway()
    {
        straw.ActiveSelf = true;
        yield return straw.ScaleTo(1, 0.25f).From(Vector2.Zero).Ease(Ease.OutBack);
        GameSounds.Effects?.PlayOneShot(sip);
        this.Change(0, 0.7f, 1.1f, level => jar.Level = level);
        yield return this.Change(1, 0.3f, 1.1f, level => made.Juice!.Level = level);
        straw.ActiveSelf = false;
        Say([sipVoice!]);
        Hint?.Show(tap.Object);
        yield return Run(tap.Fill(jar, made.Juice!, Product.Fresh(GetCombinedColor())));
    }
}
