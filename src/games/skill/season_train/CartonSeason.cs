namespace Velundra.Games.Skill.SeasonTrain;

/// <summary>
/// The open suitcase. Whatever has been packed can be seen in it until the journey ends. What doesn't belong in makes it
/// hiccup: the lid claps shut, and for a moment it takes nothing.
/// </summary>
public sealed class CartonSeason : Component
{
    private const float Shut = 1.8f;

    public Heap heap = null!;
    public SceneObject lid = null!;
    public SoundClip? clap;
    public SoundClip? hiccup;

    private Vector2 open;

    public void Pack(SpriteRenderer thing)
    {
        heap.Take(thing);
        CallLater(() => Object.Hop(0.05f), 0.7f);
    }

    protected override void OnStart()
    {
        open = lid.LocalPosition;
        Need<DropPlace>().Refused += _ => Run(Hiccup());
    }

    private IEnumerator<Wait> Hiccup()
    {
        var place = Need<DropPlace>();
        var closed = new Vector2(1, 0.12f);
        place.IsBusy = true;
        lid.MoveLocalTo(open - new Vector2(0, 0.9f), 0.2f);
        heap.Object.ScaleTo(closed, 0.2f);
        yield return lid.ScaleTo(closed, 0.2f).Ease(Ease.InQuad);
        GameSounds.Effects?.PlayOneShot(clap);
        for (var time = 0; time < 2; time++)
        {
            yield return Wait.Seconds(Shut / 3);
            GameSounds.Effects?.PlayOneShot(hiccup, 0.6f);
            Object.PunchPlace(new Vector2(0, 0.25f), 0.35f, 2);
        }
        yield return Wait.Seconds(Shut / 3);
        lid.MoveLocalTo(open, 0.3f).Ease(Ease.OutBack);
        lid.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
        heap.Object.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
        place.IsBusy = false;
    }
}
