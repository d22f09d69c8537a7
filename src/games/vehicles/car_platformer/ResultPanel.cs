namespace Velundra.Games.Vehicles.CarPlatformer;

/// <summary>
/// The stand: a row of flamingos for each word holds it up letter by letter, as far as the child has brought it. Where a letter
/// is missing, its flamingo bows.
/// </summary>
public sealed class ResultPanel : Component
{
    private const float Apart = 0.32f;

    /// <summary>A picture stands on its step as a flamingo does.</summary>
    private const float PrizeLower = 0.3f;

    /// <summary>A flamingo with its sign, and the picture of a word.</summary>
    public SceneObject re = null!;
    public SceneObject img = null!;

    /// <summary>Four steps; of fewer words the lowest ones sink into the road.</summary>
    public SceneObject steps = null!;

    /// <summary>Where the first letter of the last word stands, and from there to the next letter and to the word above.</summary>
    public Vector2 first = new(4.1f, 2.85f);
    public Vector2 step = new(-1.75f, 2.05f);
    public SoundClip? raise;

    /// <summary>Gets ready for so many words; four need smaller flamingos.</summary>
    public void Build(int rows)
    {
        steps.LocalPosition -= new Vector2(0, step.Y * (4 - rows));
        Object.LocalScale = new Vector2(rows > 3 ? 0.78f : 1);
    }

    public void Show(CarPlatformerTaskManager words) => Run(HoldUp(words));

    private IEnumerator<Wait> HoldUp(CarPlatformerTaskManager words)
    {
        yield return Wait.Seconds(1.2f);
        var isHalf = false;
        var rows = words.Words.Count;
        for (var number = 0; number < rows; number++)
        {
            var word = words.Words[number];
            var right = first + new Vector2(0, step.Y * (rows - 1 - number));
            Put(img, right - new Vector2(step.X, PrizeLower)).Need<SpriteRenderer>().Picture = word.Picture;
            for (var i = 0; i < word.Text.Length; i++)
            {
                var has = i < words.Collected[number];
                isHalf |= !has;
                Put(re, right + new Vector2(step.X * i, 0)).Need<FlamingoLetter>().Hold(word.Text[i], has);
                Sounds.PlayAt(raise, Camera.Main.Position, 0.7f, MathF.Pow(2, i * 2 / 12f));
                yield return Wait.Seconds(Apart);
            }
            GameSounds.Narrator.SayNext(word.Voice);
            yield return Wait.Seconds(0.5f);
        }
        yield return Speech.Silence();
        GameSounds.Narrator.Remark(Content.Sound(isHalf ? "car_platformer/half" : "car_platformer/touch"));
        yield return Speech.Silence();
        GameSounds.Narrator.Remark(Content.Sound("car_platformer/win1"), Content.Sound("car_platformer/win2"));
    }

    private SceneObject Put(SceneObject template, Vector2 place)
    {
        var made = template.Copy(Object, Object.ToWorld(place));
        made.ScaleTo(made.LocalScale, 0.35f).From(new Vector2(0.2f)).Ease(Ease.OutBack);
        return made;
    }
}
