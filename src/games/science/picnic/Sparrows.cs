namespace Velundra.Games.Science.Picnic;

/// <summary>They come when the meadow is clean, settle on the mat and clap with their wings.</summary>
public sealed class Sparrows : Component
{
    private const float Flight = 0.9f;

    /// <summary>They sit where they land; until then nobody sees them.</summary>
    public SceneObject[] birds = [];
    public SoundClip? applause;

    /// <summary>How far away they come from: half of them from the left, half from the right.</summary>
    public Vector2 from = new(11, 5);

    /// <summary>Runs until they have clapped.</summary>
    public IEnumerator<Wait> Clap(float seconds)
    {
        for (var i = 0; i < birds.Length; i++)
        {
            var (bird, seat) = (birds[i], birds[i].Position);
            bird.ActiveSelf = true;
            bird.Position = seat + from * new Vector2(seat.X > Position.X ? 1 : -1, 1);
            bird.MoveTo(seat, Flight).After(0.14f * i).Ease(Ease.OutSine);
            bird.Need<Animal>().Do("Answer");
        }
        yield return Wait.Seconds(Flight + 0.14f * birds.Length);
        Sounds.PlayAt(applause, Position, 0.6f);
        for (var end = Clock.Now + seconds; Clock.Now < end;)
        {
            foreach (var bird in birds)
            {
                bird.Need<Animal>().Cheer();
                yield return Wait.Seconds(0.12f);
            }
            yield return Wait.Seconds(1.1f);
        }
    }
}
