namespace Velundra.Games.Daily.Claw;

/// <summary>The parcels change places, until only their sound tells what is in them. Under a finger they hurry.</summary>
public sealed partial class BoxSoundGameManager
{
    /// <summary>While the parcels whirl, they change places so often.</summary>
    private const float Pass = 0.2f;

    public SceneObject tableAnim = null!;
    public SoundClip? whirl;

    private IEnumerator<Wait> ShuffleBoxessS()
    {
        tableAnim.PunchScale(new Vector2(0, 0.04f), 0.5f, 3);
        ZumiVoice.SayWhenQuiet(Line("whirl"));
        yield return Wait.Seconds(0.15f);
        // The bound is drawn before each pass, so nobody can count along.
        yield return Run(Whirl(3.4f, () => Chance.Range(10, 25)));
        shuffled = true;
        crane.ActiveSelf = true;
        if (Plays.Bring(5))
        {
            ZumiVoice.SayWhenQuiet(Line("alike"));
        }
        GameSounds.Narrator.SayWhenQuiet(Line("listen"), () => heard.Count > 1);
        PointHint();
    }

    /// <summary>The parcels laugh so much that they change places: whoever guesses has to listen again.</summary>
    private IEnumerator<Wait> WhirlAgain()
    {
        shuffled = false;
        heard.Clear();
        chosen.Clear();
        PointHint();
        yield return Run(Whirl(1.1f, () => 5));
        shuffled = true;
        PointHint();
    }

    private IEnumerator<Wait> Whirl(float height, Func<int> bound)
    {
        foreach (var slot in slots)
        {
            slot.offset = new Vector2(0, height);
        }
        var child = new Impatience();
        yield return child.Seconds(0.4f);
        for (var passes = 0; passes < bound(); passes++)
        {
            for (var i = 0; i < slots.Length; i++)
            {
                var j = Chance.Range(0, slots.Length);
                (slots[i].box, slots[j].box) = (slots[j].box, slots[i].box);
            }
            Sounds.PlayAt(whirl, 0.4f);
            yield return child.Seconds(Pass);
        }
        foreach (var slot in slots)
        {
            slot.offset = Vector2.Zero;
        }
        yield return Wait.Seconds(0.3f);
    }
}
