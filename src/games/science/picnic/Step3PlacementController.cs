namespace Velundra.Games.Science.Picnic;

/// <summary>What is eaten: of each kind three dishes come, one is laid on the mat, and the others go home.</summary>
public sealed class Step3PlacementController : Component
{
    public List<PlacementSection> sections = [];
    public SceneObject foodTemplate = null!;
    public SceneObject offscreenSpawnPoint = null!;
    public SceneObject offscreenExitPoint = null!;
    public SceneObject[] standPoints = [];

    /// <summary>Sparkles where a dish has been laid.</summary>
    public ParticleSystem? laid;

    /// <summary>What is left of a meal.</summary>
    public ParticleSystem? crumbs;
    public SoundClip? praise;
    public float itemEntryMoveDuration = 0.5f;
    public float delayBetweenEntries = 0.2f;
    public float unselectedExitDuration = 0.5f;
    public float sectionTransitionDelay = 0.25f;

    private readonly List<PicnicFood> activeChosenItems = [];
    private readonly List<PicnicFood> onMat = [];
    private int currentSectionIndex = -1;
    private bool isInputLocked = true;

    /// <summary>The names of all that was laid.</summary>
    public IReadOnlyList<string> Eaten => onMat.ConvertAll(food => food.Object.Name);

    public SceneObject? Next => isInputLocked ? null : activeChosenItems[currentSectionIndex % activeChosenItems.Count].Object;

    public SceneObject? Place => sections.ElementAtOrDefault(currentSectionIndex)?.finalTargetPoint.Object;

    public SoundClip? Ask => sections.ElementAtOrDefault(currentSectionIndex)?.ask;

    /// <summary>Runs until the mat is laid.</summary>
    public IEnumerator<Wait> BeginPlacement()
    {
        for (currentSectionIndex = 0; currentSectionIndex < sections.Count; currentSectionIndex++)
        {
            var section = sections[currentSectionIndex];
            yield return Run(Bring(section));
            var place = section.finalTargetPoint;
            GameSounds.Narrator.SayWhenQuiet(section.ask, () => place.room == 0);
            place.Enabled = true;
            yield return Wait.Until(() => place.room == 0);
            isInputLocked = true;
            var chosen = activeChosenItems.Find(food => food.IsAtHome)!;
            onMat.Add(chosen);
            activeChosenItems.Remove(chosen);
            yield return Wait.Seconds(0.2f);
            laid?.Object.Position = place.Position;
            laid?.Play();
            if (currentSectionIndex == 0)
            {
                Find.Named<Zumi>("Zumi")?.Get<AudioSource>().Remark(praise);
            }
            foreach (var other in activeChosenItems)
            {
                other.StandsStill();
                other.Object.MoveTo(new Vector2(offscreenExitPoint.Position.X, other.Position.Y), unselectedExitDuration).Ease(Ease.InBack).Then(() => other.Object.Destroy());
            }
            yield return Wait.Seconds(unselectedExitDuration + sectionTransitionDelay);
            activeChosenItems.Clear();
        }
    }

    /// <summary>The meal is over: only crumbs are left, and the litter.</summary>
    public void EatUp()
    {
        foreach (var food in onMat)
        {
            food.Object.ActiveSelf = false;
        }
        crumbs?.Play();
    }

    private IEnumerator<Wait> Bring(PlacementSection section)
    {
        var dishes = Deck.Draw($"Picnic.{section.sectionName}", section.itemPool, standPoints.Length);
        for (var i = 0; i < dishes.Count; i++)
        {
            var food = foodTemplate.Copy<PicnicFood>(Object, offscreenSpawnPoint.Position);
            food.Be(dishes[i], section.sectionName);
            activeChosenItems.Add(food);
            food.Object.MoveTo(standPoints[i].Position, itemEntryMoveDuration).Ease(Ease.OutBack);
            yield return Wait.Seconds(delayBetweenEntries);
        }
        yield return Wait.Seconds(itemEntryMoveDuration - delayBetweenEntries);
        foreach (var food in activeChosenItems)
        {
            food.CanBeTaken();
        }
        isInputLocked = false;
    }
}
