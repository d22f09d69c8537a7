namespace Velundra.Games.Daily.Claw;

/// <summary>From the second play on Zumi has packed a parcel for himself, which nobody asks for.</summary>
public sealed partial class BoxSoundGameManager
{
    /// <summary>After so many mistakes Zumi takes his own parcel away: one less to choose from.</summary>
    private const int Patience = 2;

    /// <summary>From the second play on: a parcel that Zumi has packed for himself, and what is in it. Nobody asks for it.</summary>
    public Box ownBox = null!;
    public BoxItem ownItem = null!;

    /// <summary>Four find room where three stood.</summary>
    private void StandCloser()
    {
        for (var i = 0; i < slots.Length; i++)
        {
            slots[i].Position = slots[i].Position with { X = -4.2f + i * 2.6f };
            slots[i].box!.Position = slots[i].Position;
        }
    }

    /// <summary>Before his feet, out of everybody's way.</summary>
    private void TakeOwn()
    {
        slots.First(slot => slot.box == ownBox.Object).box = null;
        ownBox.Object.ScaleTo(0.62f, 0.5f);
        ownBox.Object.JumpTo(new Vector2(4.5f, -3.9f), 1, 0.5f);
    }

    /// <summary>The last parcel was never asked for: it is Zumi's own.</summary>
    private IEnumerator<Wait> UnpackOwn()
    {
        ZumiVoice.SayWhenQuiet(Line("mine"));
        yield return ownBox.Object.JumpTo(ownBox.Position, 0.8f, 0.5f);
        ownBox.Open(true);
        ownItem.Object.ActiveSelf = true;
        ownItem.Need<SpriteRenderer>().Order = 30;
        ownItem.Position = ownBox.Position;
        ownItem.Object.JumpTo(ownBox.Position + new Vector2(0, 2.2f), 0.9f, 0.5f);
        Sounds.PlayAt(ownItem.present.Sound, ownBox.Position, 0.6f, isSubject: true);
        zumi?.Clap();
    }
}
