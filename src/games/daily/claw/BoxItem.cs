using Velundra.Ui;

namespace Velundra.Games.Daily.Claw;

/// <summary>A present that the child packs: it says its name in the hand, and any open parcel takes it.</summary>
public sealed class BoxItem : Carried
{
    public BoxSoundGameManager bsgms = null!;

    [NotInScene]
    public Present present { get; set; } = null!;

    protected override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        GameSounds.Narrator.Remark(present.Spoken);
        ObjectIdentfier.ShowObjectName(present.Name);
    }

    protected override void BeTaken(DropPlace place)
    {
        // Behind the parcel's front.
        Need<SpriteRenderer>().Order = 5;
        Object.MoveTo(place.Position, 0.25f).Ease(Ease.InQuad);
        Object.ScaleTo(0.7f, 0.25f);
        bsgms.Pack(this, place.Need<Box>());
    }
}
