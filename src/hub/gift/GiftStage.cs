namespace Velundra.Hub;

/// <summary>How the gift is given: a box drops from the sky, opens at a touch, and its shirts hang on a line to choose from.</summary>
public sealed class GiftStage : Component
{
    /// <summary>So much smaller clothes hang in an upright view.</summary>
    private const float Narrow = 0.8f;

    private Vector2 boxPlace;
    private Vector2 lidPlace;
    private float ropeHeight;
    private Vector2[] shirtPlaces = [];

    /// <summary>Where Zumi is drawn otherwise.</summary>
    private (string Layer, int Order) usual;

    public Group shade = null!;

    /// <summary>Everything else to touch; it makes way for the gift.</summary>
    public Group others = null!;
    public SceneObject box = null!;
    public SceneObject lid = null!;
    public Button boxButton = null!;
    public SceneObject rays = null!;
    public SceneObject rope = null!;

    /// <summary>The finger that shows what to touch.</summary>
    public SceneObject hand = null!;

    /// <summary>Three places on the line.</summary>
    public SceneObject[] shirtObj = [];
    public ParticleSystem? sparkles;
    public Zumi zumi = null!;
    public SoundClip? drop;
    public SoundClip? open;
    public SoundClip? dress;

    public void SetShirt(Picture[] pictures)
    {
        for (var i = 0; i < shirtObj.Length; i++)
        {
            shirtObj[i].ActiveSelf = i < pictures.Length;
            if (i < pictures.Length)
            {
                shirtObj[i].GetBelow<ImageView>(inactive: true).Last().Picture = pictures[i];
            }
        }
    }

    public void Show()
    {
        Object.ActiveSelf = true;
        // It is his gift: he stands before the dark.
        var puppet = zumi.Need<Puppet>();
        usual = (puppet.SortingLayer, puppet.Order);
        (puppet.SortingLayer, puppet.Order) = ("Interface", 60);
        shade.FadeTo(1, 0.4f).From(0);
        others.FadeTo(0, 0.4f);
        box.ActiveSelf = rays.ActiveSelf = rope.ActiveSelf = hand.ActiveSelf = false;
        foreach (var shirt in shirtObj)
        {
            shirt.LocalScale = Vector2.Zero;
        }
        LetChoose(false);
    }

    public void DropBox()
    {
        box.ActiveSelf = lid.ActiveSelf = true;
        lid.LocalPosition = lidPlace;
        lid.LocalAngle = 0;
        box.LocalScale = Vector2.One;
        box.MoveLocalTo(boxPlace, 0.8f).From(boxPlace + new Vector2(0, 900)).Ease(Ease.OutBounce).Then(Land);
        Sounds.PlayAt(drop);
    }

    /// <summary>The box hops and the finger comes, until it is touched.</summary>
    public void Remind()
    {
        if (boxButton.Interactable)
        {
            box.JumpLocalTo(boxPlace, 60, 0.5f);
        }
        else
        {
            foreach (var shirt in shirtObj)
            {
                shirt.PunchTurn(12, 0.9f, 2);
            }
        }
    }

    public void OpenBox()
    {
        boxButton.Interactable = false;
        hand.ActiveSelf = false;
        Sounds.PlayAt(open);
        box.StopTweens();
        box.LocalPosition = boxPlace;
        Tweens.Sequence(this)
            .Append(box.PunchScale(new Vector2(0.08f, -0.1f), 0.6f, 4))
            .Append(lid.JumpLocalTo(lidPlace + new Vector2(620, 300), 260, 0.7f))
            .Join(lid.TurnBy(-220, 0.7f))
            .Call(() => lid.ActiveSelf = false);
        CallLater(() => sparkles?.Play(), 0.7f);
    }

    public void HangShirts()
    {
        rope.ActiveSelf = true;
        rope.MoveLocalYTo(ropeHeight, 0.45f).From(700).Ease(Ease.OutBack);
        for (var i = 0; i < shirtObj.Length; i++)
        {
            var shirt = shirtObj[i];
            shirt.LocalAngle = 0;
            shirt.JumpLocalTo(shirtPlaces[i], 180, 0.7f).After(i * 0.12f);
            shirt.ScaleTo(Screen.Height > Screen.Width ? Narrow : 1, 0.7f).From(new Vector2(0.2f)).After(i * 0.12f).Ease(Ease.OutBack);
            shirt.LocalPosition = boxPlace;
            shirt.LocalScale = Vector2.Zero;
        }
        // The box has done its part.
        box.MoveLocalTo(boxPlace - new Vector2(0, 900), 0.6f).After(1).Ease(Ease.InBack).Then(() => box.ActiveSelf = false);
        rays.ScaleTo(0, 0.4f).After(0.9f);
    }

    public void LetChoose(bool can)
    {
        foreach (var shirt in shirtObj)
        {
            shirt.Need<Button>().Interactable = can;
            if (can)
            {
                shirt.TurnTo(3, 1.1f).From(-3).BackAndForth().Ease(Ease.InOutSine);
            }
        }
    }

    /// <summary>The others leave, the chosen one flies to Zumi, who puts it on.</summary>
    public IEnumerator<Wait> GiveShirt(int slot)
    {
        var chosen = shirtObj[slot];
        foreach (var shirt in shirtObj)
        {
            shirt.StopTweens();
            if (shirt != chosen)
            {
                shirt.MoveLocalYTo(-1000, 0.7f).Ease(Ease.InBack);
            }
        }
        chosen.SiblingIndex = int.MaxValue;
        chosen.TurnTo(0, 0.3f);
        yield return chosen.ScaleTo(1.5f, 0.5f).Ease(Ease.OutBack);
        yield return Wait.Seconds(0.5f);
        rope.MoveLocalYTo(700, 0.5f).Ease(Ease.InBack);
        var body = zumi.Position + new Vector2(0, 1.3f);
        zumi.LookAt(chosen.Position, 2);
        chosen.ScaleTo(0.7f, 0.7f).Ease(Ease.InOutSine);
        yield return chosen.JumpTo(body, 1.2f, 0.7f);
        chosen.ActiveSelf = false;
        Sounds.PlayAt(dress);
        zumi.Need<CharacterOutfitSwapper>().ApplyOutfit(CharacterOutfitSwapper.Chosen);
        if (sparkles is not null)
        {
            sparkles.Object.Position = body;
            sparkles.Play();
        }
        zumi.Cheer();
        yield return Wait.Seconds(0.6f);
        others.FadeTo(1, 0.6f);
        yield return shade.FadeTo(0, 0.6f);
        yield return Wait.Seconds(1.5f);
        var puppet = zumi.Need<Puppet>();
        (puppet.SortingLayer, puppet.Order) = usual;
        Object.ActiveSelf = false;
    }

    /// <summary>By now everything stands where this view wants it.</summary>
    protected override void OnStart()
    {
        (boxPlace, lidPlace, ropeHeight) = (box.LocalPosition, lid.LocalPosition, rope.LocalPosition.Y);
        shirtPlaces = [.. shirtObj.Select(shirt => shirt.LocalPosition)];
    }

    protected override void OnFrame() => rays.LocalAngle -= 12 * Clock.Delta;

    private void Land()
    {
        rays.ActiveSelf = true;
        rays.ScaleTo(1, 0.4f).From(Vector2.Zero).Ease(Ease.OutBack);
        boxButton.Interactable = true;
        hand.ActiveSelf = true;
    }
}
