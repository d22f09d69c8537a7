namespace Velundra.Games.Daily.Bathroom;

/// <summary>Before the door: Zumi is dirty from top to toe. A tap on him opens it, and the child goes in with him.</summary>
public sealed class ZumiSelectBehaviour : BathroomScene
{
    private const string Next = "HealthcareToothbrush";

    /// <summary>The wall with the doorway; one goes through it.</summary>
    public SceneObject hall = null!;

    /// <summary>Swings on its left edge.</summary>
    public SceneObject door = null!;
    public SoundClip? openDoorClipSound;

    /// <summary>Warm air from inside.</summary>
    public ParticleSystem steam = null!;

    /// <summary>Where he stands inside, before he is off to the washstand.</summary>
    public SceneObject inside = null!;

    [NotInScene]
    public bool zumiSelected { get; private set; }

    [NotInScene]
    public bool selectForbidden { get; private set; } = true;

    /// <summary>For a tap on Zumi.</summary>
    public void Select()
    {
        if (selectForbidden || zumiSelected)
        {
            return;
        }
        zumiSelected = true;
        Find.First<Reminder>()?.Forget();
        GameSounds.Effects?.PlayOneShot(openDoorClipSound);
        steam.Play();
        door.ScaleTo(new Vector2(0.12f, 1), 0.7f).Ease(Ease.OutCubic);
    }

    protected override void OnStart()
    {
        base.OnStart();
        var room = Find.First<Room>()!;
        room.Soil([.. zumi.Object.GetBelow<FoamPatch>()]);
        Run(Enter(room));
    }

    private IEnumerator<Wait> Enter(Room room)
    {
        Scenes.Expect(Next);
        DashRight();
        yield return Wait.Seconds(1);
        selectForbidden = false;
        HandTutorial.Here?.Show(zumi.Object);
        var entrance = Line($"entrance-{room.Dirt.ToString().ToLowerInvariant()}");
        Find.First<Reminder>()?.Task = () => OneOf("waiting");
        dialogue.InitiateDialogue(entrance);
        yield return Wait.Until(() => zumiSelected);
        yield return Wait.Seconds(0.6f);
        var child = new Impatience();
        yield return child.Quiet(1.5f);
        zumi.Cheer();
        dialogue.InitiateDialogue(OneOf("inside"));
        yield return child.Next(0.3f, 1.1f);
        HandTutorial.Here?.PauseTutorial();
        yield return Run(GoIn(room));
    }

    /// <summary>The doorway comes nearer until there is nothing but the room.</summary>
    private IEnumerator<Wait> GoIn(Room room)
    {
        zumi.Turn(new Vector2(0, 1));
        zumi.Do("Run");
        zumiPos = inside.Position;
        zumi.Object.ScaleTo(0.8f, 0.8f);
        yield return Wait.Seconds(0.7f);
        // From here on the wall is before him.
        zumi.Need<SortingGroup>().Order = 0;
        door.ScaleTo(new Vector2(0.001f, 1), 0.4f);
        hall.ScaleTo(5, 1.5f).Ease(Ease.InQuad);
        yield return Wait.Seconds(0.4f);
        dashStrength = -16;
        DashRight();
        yield return Wait.Seconds(0.95f);
        room.Stay();
        Scenes.Load(Next);
    }
}
