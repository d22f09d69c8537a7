using Velundra.Ui;

namespace Velundra.FirstVisit;

/// <summary>How a family comes out of its first visit: into the play. What it has not answered waits behind the gate.</summary>
public sealed class Visit : Component
{
    public AppSectionObject panels = null!;
    public ParentsPanelInitialize shell = null!;

    /// <summary>The games that the child may feel like, by the answers of that question.</summary>
    public List<SceneObject> wishes = [];

    private bool isLeaving;

    /// <summary>From the slides to the first question that can be asked here.</summary>
    public void BeginPanels() => panels.SetActivePanel(OneTimeCode.CanBeSent ? 0 : 2);

    /// <summary>From the child's name back: to the number, or to who is there.</summary>
    public void GoBackFromName()
    {
        if (OneTimeCode.CanBeSent)
        {
            panels.SetActivePanel(0);
        }
        else
        {
            AskWhoIsThere();
        }
    }

    public void AskWhoIsThere()
    {
        // Only there can a child say that it is one.
        Store.Delete(WayMarks.EnteredCategory);
        Scenes.Load("Zodiridador Ovivez");
    }

    /// <summary>A child sits here: it plays at once, and the form waits as it is.</summary>
    public void PlayNow()
    {
        if (Leave())
        {
            shell.OpenGame();
            // Nobody asks a child what it thinks of the app.
            CafeBazaarReview.CanShowReview = false;
        }
    }

    /// <summary>All is said: the balloon is the first game.</summary>
    public void GiveToChild()
    {
        if (Leave())
        {
            panels.Finish();
            CallLater(() => LoadinManagerParentC.LeadTo("CutScene"), 0.1f);
        }
    }

    /// <summary>What the child felt like: it opens by itself.</summary>
    public void Play(GamePurchaseData game)
    {
        panels.Finish();
        Store.Set(WayMarks.EnteredCategory, 1);
        Find.First<SceneManagerCustom>()?.OnPurchaseButtonClick(game);
    }

    /// <summary>Beside the balloon stands what was wished for.</summary>
    public void ShowWishes()
    {
        for (var i = 0; i < wishes.Count; i++)
        {
            wishes[i].ActiveSelf = panels.questionSelect.Chosen.Contains(i);
        }
    }

    private bool Leave()
    {
        if (isLeaving)
        {
            return false;
        }
        isLeaving = true;
        Store.Set(WayMarks.EnteredCategory, 1);
        return true;
    }
}
