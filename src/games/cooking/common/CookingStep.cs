namespace Velundra.Games.Cooking.Common;

/// <summary>A step in a kitchen: things come from the shelves onto a tray, and Zumi sings while a dish stands about.</summary>
public abstract class CookingStep : StepScript
{
    /// <summary>A dish may stand about so long before Zumi begins to sing.</summary>
    private const float Patience = 5.7f;

    /// <summary>Shows how something from the shelves comes onto the tray, also when other things lie there by then.</summary>
    protected void ShowNext(IngredientTray tray, SceneObject shelves)
    {
        if (shelves.Children.Count > 0 && tray.Slot is { } slot)
        {
            ShowHint("drag", Chance.Pick(shelves.Children), slot);
            Run(KeepHintOnTrack(tray, shelves));
        }
    }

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

    /// <summary>The thing that the hand would take may lie on the tray by now.</summary>
    private IEnumerator<Wait> KeepHintOnTrack(IngredientTray tray, SceneObject shelves)
    {
        var shown = tray.slotIndex;
        while (canDrag)
        {
            yield return Wait.Frame;
            if (tray.slotIndex != shown && tray.Slot is { } slot && shelves.Children.Count > 0)
            {
                shown = tray.slotIndex;
                AimHint(Chance.Pick(shelves.Children), slot);
            }
        }
    }
}
