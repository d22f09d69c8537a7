namespace Velundra.Games.Cooking.Common;

/// <summary>A step in a kitchen: things come from the shelves onto a tray, and Zumi sings while a dish stands about.</summary>
public abstract class CookingStep : StepScript
{
    /// <summary>A dish may stand about so long before Zumi begins to sing.</summary>
    private const float Patience = 5.7f;

    /// <summary>A finale of its own, on the days that have one.</summary>
    protected virtual IEnumerator<Wait>? Surprise => null;

    public override void LoadSavedScene()
    {
        if (Surprise is { } finale)
        {
            Win(Run(finale));
        }
        else
        {
            base.LoadSavedScene();
        }
    }

    /// <summary>Shows how something from the shelves comes onto the tray, also when other things lie there by then.</summary>
    protected void ShowNext(IngredientTray tray, SceneObject shelves)
    {
        if (Next(tray, shelves) is { } thing && tray.Goal is { } slot)
        {
            ShowHint("drag", thing, slot);
            HandTutorial.Here?.IsFree = AnythingGoes(tray, shelves);
            Run(KeepHintOnTrack(tray, shelves));
        }
    }

    /// <summary>Something that the tray would take now.</summary>
    private static SceneObject? Next(IngredientTray tray, SceneObject shelves)
    {
        var fitting = shelves.Children.Where(thing => thing.Get<Ingredient>() is { } item && tray.HasRoomFor(item.index)).ToList();
        return fitting.Count == 0 ? null : Chance.Pick(fitting);
    }

    /// <summary>There the child chooses, and nobody insists on one thing.</summary>
    private static bool AnythingGoes(IngredientTray tray, SceneObject shelves) =>
        shelves.Children.All(thing => thing.Get<Ingredient>() is not { } item || tray.HasRoomFor(item.index));

    /// <summary>Zumi sings while the child leaves a dish standing, once.</summary>
    protected IEnumerator<Wait> SingMeanwhile(string song, Func<bool> isDone)
    {
        yield return Wait.Seconds(Patience);
        yield return Wait.Until(() => isDone() || VoiceLineBank.Instance is not { IsSpeaking: true });
        if (!isDone())
        {
            VoiceLineBank.Instance?.PlayVoiceLine(song);
            yield return Wait.Seconds(0.3f);
            zumiAnim?.Trigger("Singing");
        }
    }

    /// <summary>The thing that the hand would take may lie on the tray by now, or have been thrown away.</summary>
    private IEnumerator<Wait> KeepHintOnTrack(IngredientTray tray, SceneObject shelves)
    {
        var shown = tray.slotIndex;
        while (canDrag)
        {
            yield return Wait.Frame;
            if (tray is { IsThrowing: false, Goal: { } slot } && (tray.slotIndex != shown || HandTutorial.Here?.NextMove is null)
                && Next(tray, shelves) is { } thing)
            {
                shown = tray.slotIndex;
                HandTutorial.Here?.Point(thing, slot);
                HandTutorial.Here?.IsFree = AnythingGoes(tray, shelves);
            }
        }
    }
}
