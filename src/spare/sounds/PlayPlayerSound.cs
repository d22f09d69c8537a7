namespace Velundra.Spare;

/// <summary>Numbered sounds for animations and buttons, which can only name an operation.</summary>
[InBundles]
public sealed class PlayPlayerSound : Component
{
    public SoundClip[] myClips = [];
    public float[] myVolume = [1];

    /// <summary>Where they are heard from.</summary>
    public Vector2 camPos = new(3, 6.5f);

    public void playAudio01() => Play(1);

    public void playAudio02() => Play(2);

    public void playAudio03() => Play(3);

    public void playAudio04() => Play(4);

    public void playAudio05() => Play(5);

    public void playAudio06() => Play(6);

    public void playAudio07() => Play(7);

    public void playAudio08() => Play(8);

    public void playAudio09() => Play(9);

    public void playAudio10() => Play(10);

    public void playAudio11() => Play(11);

    public void playAudio12() => Play(12);

    public void playAudio13() => Play(13);

    public void playAudio14() => Play(14);

    public void playAudio15() => Play(15);

    public void playAudio16() => Play(16);

    private void Play(int number)
    {
        if (number <= myClips.Length && number <= myVolume.Length)
        {
            Sounds.PlayAt(myClips[number - 1], camPos, myVolume[number - 1]);
        }
    }
}
