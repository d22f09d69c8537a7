using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.RollerCoaster;

/// <summary>
/// The reward for each sorted platform: its cars hang themselves on Zumi's train, and off it goes, with one more loop each time.
/// On the last ride somebody takes a picture.
/// </summary>
public sealed class RollerCoaster_Rides : CrossingRide
{
    /// <summary>From there a car has turned over.</summary>
    private const float Over = 165;

    /// <summary>So near its stop the view shows the whole platform.</summary>
    private const float Braking = 4.5f;

    /// <summary>Semitones by which the music rises with each ride.</summary>
    private const float Higher = 1;

    public Train train = null!;
    public Track track = null!;
    public RollerCoasterCar front = null!;
    public CarCrossing_AudioManager voices = null!;
    public FollowCamera view = null!;

    /// <summary>Points of the track at which the train stops: before each platform, and at the end.</summary>
    public List<int> stations = [];

    /// <summary>The cars that may ride, each named as <see cref="CarCrossing_BlockType.who"/>.</summary>
    public List<SceneObject> riders = [];

    /// <summary>Bursts where a car hangs itself on the train, or gets off.</summary>
    public SceneObject puff = null!;
    public SoundClip? coupling;

    /// <summary>Said on the first ride, on the second, on the way up, in the loops, and at a stop.</summary>
    public List<SoundClip> invitations = [];
    public SoundClip? upVoice;
    public List<SoundClip> loopVoices = [];
    public SoundClip? stopVoice;

    /// <summary>Sit behind Zumi from the second play on, and what is said about them.</summary>
    public List<SceneObject> guests = [];
    public List<SoundClip> aboutGuests = [];

    /// <summary>From the third play on it is dark at the last stop.</summary>
    public OwlTunnel tunnel = null!;
    public Snapshot snapshot = null!;

    private readonly List<SceneObject> coupled = [];
    private bool isOver;
    private int loops;
    private int lastLoop = -1;

    public override void Lay(int column, IReadOnlyList<SceneObject> cars, CarCrossing_BlockType type)
    {
        // The place behind the last one is theirs, also while they are in the air.
        var place = train.cars.Count;
        var rider = riders.Find(rider => rider.Name == type.who)!.Copy(null, track.At(train.Way - place * train.gap).Place);
        rider.ActiveSelf = false;
        train.cars.Add(rider);
        coupled.Add(rider);
        Run(HangOn(cars, rider));
    }

    public override IEnumerator<Wait> RideTo(int step)
    {
        if (step > 0)
        {
            yield return Run(Ride(step));
            var arrival = Run(Arrive());
            // While the train brakes, the next cars come already, unless it gets dark.
            if (step == stations.Count - 2 && Plays.Bring(3))
            {
                yield return arrival;
                yield return Run(tunnel.Play());
            }
            yield break;
        }
        train.stop = track.To(stations[0]);
        voices.PlaySFX("CarEnter");
        yield return Wait.Until(() => train.IsThere, atMost: 6, "the train");
    }

    public override float RideAway()
    {
        Run(LastRide());
        return 15.5f;
    }

    protected override void OnCreate()
    {
        KeepGround();
        if (Plays.Bring(2))
        {
            Deck.Draw("RollerCoaster.guests", guests).ActiveSelf = true;
        }
    }

    protected override void OnFrame()
    {
        KeepGround();
        var wasOver = isOver;
        isOver = Math.Abs(front.Object.Angle) > Over;
        if (!isOver || wasOver)
        {
            return;
        }
        loops++;
        front.RaiseArms();
        if (loops == lastLoop)
        {
            snapshot.Take(front.Position);
        }
        else
        {
            voices.narratorAudioSource.Remark(loopVoices);
        }
    }

    /// <summary>The fair stands where it does, however high the window, and the first stacks beside the stars, however wide it is.</summary>
    private void KeepGround() => view.from = -new Vector2(Camera.Main.HalfWidth, Camera.Main.HalfHeightSeen);

    private IEnumerator<Wait> HangOn(IReadOnlyList<SceneObject> cars, SceneObject rider)
    {
        yield return Wait.Seconds(0.35f);
        for (var i = 0; i < cars.Count; i++)
        {
            var car = cars[i];
            car.Need<SortingGroup>().Order = 45;
            car.JumpTo(rider.Position + new Vector2(0, 0.6f), 1.6f, 0.55f).After(i * 0.1f).Then(() => car.Destroy());
            car.ScaleTo(0.5f, 0.55f).After(i * 0.1f);
        }
        yield return Wait.Seconds(0.75f);
        rider.ActiveSelf = true;
        rider.ScaleTo(1, 0.5f).From(new Vector2(0.3f)).Ease(Ease.OutBack);
        puff.Copy(null, rider.Position + new Vector2(0, 0.6f)).Destroy(2);
        Sounds.PlayAt(coupling, rider.Position);
    }

    /// <summary>Until the train brakes. Meanwhile the hand shows that Zumi can be touched.</summary>
    private IEnumerator<Wait> Ride(int step)
    {
        yield return Wait.Until(() => coupled.TrueForAll(rider => rider.ActiveSelf), atMost: 3, "the last car");
        Find.Named<AudioSource>("Music")?.Pitch = MathF.Pow(2, Higher * step / 12);
        voices.PlaySFX("CarMove");
        front.RaiseArms();
        BeginWatching(front.Object, front.Cheers == 0, () => invitations[0]);
        yield return Wait.Seconds(0.4f);
        train.stop = track.To(stations[step]);
        // Whoever has only looked on so far is invited once more.
        if (step > invitations.Count)
        {
            // In the loops nobody goes up any more.
            voices.narratorAudioSource.SaySoon(upVoice);
        }
        else
        {
            voices.narratorAudioSource.SayWhenQuiet(invitations[front.Cheers > 0 ? step - 1 : 0], () => train.IsThere);
        }
        yield return Wait.Until(() => train.Way > train.stop - Braking, atMost: 14, "the end of the ride");
        EndWatching();
    }

    private IEnumerator<Wait> Arrive()
    {
        yield return Wait.Until(() => train.IsThere, atMost: 4, "the platform");
        // Nobody jumps off before it stands.
        yield return Wait.Seconds(0.15f);
        GetOff();
        voices.narratorAudioSource.Remark(stopVoice);
    }

    private IEnumerator<Wait> LastRide()
    {
        lastLoop = loops + 3;
        if (Plays.Bring(2))
        {
            var guest = guests.FindIndex(guest => guest.ActiveSelf);
            voices.narratorAudioSource.SayWhenQuiet(aboutGuests[guest], () => train.IsThere);
        }
        yield return Run(Ride(stations.Count - 1));
        yield return Wait.Until(() => train.IsThere, atMost: 4, "the last platform");
        yield return Run(snapshot.Show());
        yield return Speech.Silence();
        voices.PlayVoiceLine("GameCompleteVoices");
    }

    /// <summary>Whoever has ridden makes room for the next.</summary>
    private void GetOff()
    {
        foreach (var rider in coupled)
        {
            rider.GetBelow<Car>().First().Honk();
            rider.JumpTo(rider.Position + new Vector2(-1, 2.6f), 0.8f, 0.6f).After(0.3f);
            rider.ScaleTo(0.1f, 0.3f).After(0.7f).Then(() =>
            {
                puff.Copy(null, rider.Position).Destroy(2);
                rider.Destroy();
            });
        }
        train.cars.RemoveAll(coupled.Contains);
        coupled.Clear();
    }
}
