namespace Velundra.Games.Daily.Dentist;

/// <summary>What Zumi has eaten; the spots on his teeth have its colour.</summary>
public enum Food
{
    Chocolate,
    Tea,
    Pomegranate,
    Spinach,
}

/// <summary>The child is the dentist and Zumi the patient. Between two steps he comes nearer, or sits in his chair again.</summary>
public sealed class DentistGame_GameManager : StepHost
{
    private static readonly Color[] Colors = [new(0.45f, 0.27f, 0.18f), new(0.77f, 0.5f, 0.2f), new(0.85f, 0.13f, 0.3f), new(0.31f, 0.6f, 0.23f)];

    public Zumi zumi = null!;
    public SpriteRenderer bib = null!;
    public SceneObject chair = null!;

    /// <summary>Where he is and how large, when he sits in the chair, bends over the child, and stands before the mirror.</summary>
    public SceneObject inChair = null!;
    public SceneObject near = null!;
    public SceneObject atMirror = null!;
    public float nearScale = 2.5f;
    public float mirrorScale = 1.1f;

    private Vector2 chairPlace;

    [NotInScene]
    public Food Food { get; private set; }

    public Color FoodColor => Colors[(int)Food];

    /// <summary>The kinds of the brace in their order on the teeth, once they are dealt.</summary>
    [NotInScene]
    public List<int> Brace { get; set; } = [];

    /// <summary>What the child does, one after the other.</summary>
    protected override IReadOnlyList<Type> Steps =>
    [
        typeof(HelloStep),
        typeof(StainStep),
        typeof(CameraStep),
        typeof(PartyStep),
        typeof(HoleStep),
        typeof(BraceStep),
        typeof(MirrorStep),
    ];

    public void PutZumi(DentistView view)
    {
        var (place, scale) = view switch
        {
            DentistView.Near => (near, nearScale),
            DentistView.Mirror => (atMirror, mirrorScale),
            _ => (inChair, 1),
        };
        zumi.Position = place.Position;
        zumi.Object.LocalScale = new Vector2(scale);
        // His mouth covers the rest of him.
        zumi.Breath = view == DentistView.Near ? 0 : 1;
        bib.Visible = view != DentistView.Near;
        chair.LocalScale = new Vector2(view == DentistView.Near ? 2.3f : 1);
        chair.Position = chairPlace - new Vector2(0, view == DentistView.Near ? 1.8f : 0);
        zumi.Do(view == DentistView.Chair ? "Sit" : "Idle");
    }

    /// <summary>At the party another Zumi dances; the bib goes with this one.</summary>
    protected override void OnFrame() => bib.Alpha = zumi.Need<Puppet>().Alpha;

    protected override void OnStart()
    {
        chairPlace = chair.Position;
        Food = Plays.Bring(2) ? Deck.Draw("DentistGame.food", Enum.GetValues<Food>()) : Food.Chocolate;
        base.OnStart();
    }
}

/// <summary>How a step sees Zumi.</summary>
public enum DentistView
{
    Chair,
    Near,
    Mirror,
}
