namespace Velundra.Games.Daily.Hands;

/// <summary>Somebody at the korsi. What nobody has asked for flies to a guest, who is surprised and wears it on the head.</summary>
public sealed class Guest : Component
{
    public SpriteRenderer gift = null!;
    public SoundClip? landing;

    /// <summary>Of a thing that came flying.</summary>
    public SoundClip? says;

    private Person person = null!;

    /// <summary>Has nothing on the head yet.</summary>
    public bool IsFree => !gift.Object.ActiveSelf;

    public IEnumerator<Wait> Catch(BoxSoundRItem item)
    {
        item.pos = gift.Position;
        yield return Wait.Seconds(0.4f);
        item.Object.ActiveSelf = false;
        gift.Picture = item.thing.Picture;
        gift.Object.ActiveSelf = true;
        gift.Object.PunchScale(new Vector2(0.15f, -0.2f), 0.5f, 3);
        Sounds.PlayAt(landing, Position);
        person.Feel(Feeling.Surprised);
        GameSounds.Narrator.Remark(says);
        CallLater(() => person.Feel(Feeling.Calm), 2.2f);
    }

    /// <summary>It goes back into a box: perhaps it is asked for next time.</summary>
    public void GiveBack() => gift.Object.ActiveSelf = false;

    public void Laugh() => person.Cheer();

    protected override void OnStart() => person = Need<Person>();
}
