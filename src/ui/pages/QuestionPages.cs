namespace Velundra.Ui;

#pragma warning disable CS8981 // Scenes know some of them by these names.

/// <summary>One question of the long questionnaire: its answers in their order, what leads on, and what was chosen.</summary>
public class QuestionPage
{
    /// <summary>Waits for an answer.</summary>
    public Button? nextsubmit;

    public List<AnswerCard> select = [];

    /// <summary>The last answer that was touched; below 0 there is none yet.</summary>
    [NotInScene]
    public int page = -1;

    /// <summary>Where several may be chosen: all of them, the oldest first.</summary>
    [NotInScene]
    public List<int> Chosen { get; } = [];

    /// <summary>This one and no other.</summary>
    public void Choose(int index)
    {
        if (index < 0 || index >= select.Count)
        {
            Log.Warn($"There is no answer {index}");
            return;
        }
        Chosen.Clear();
        Chosen.Add(index);
        page = index;
        Show();
    }

    /// <summary>One more or one less. Who takes too many gives the oldest back.</summary>
    public void Toggle(int index, int most)
    {
        if (index < 0 || index >= select.Count)
        {
            Log.Warn($"There is no answer {index}");
            return;
        }
        if (!Chosen.Remove(index))
        {
            if (Chosen.Count == most)
            {
                Chosen.RemoveAt(0);
            }
            Chosen.Add(index);
        }
        page = index;
        Show();
    }

    /// <summary>Before the first answer as well: nobody goes on without one but by "later".</summary>
    public void Show()
    {
        for (var i = 0; i < select.Count; i++)
        {
            select[i].IsChosen = Chosen.Contains(i);
        }
        if (nextsubmit.Exists())
        {
            nextsubmit.Interactable = Chosen.Count > 0;
        }
    }
}

public sealed class selectPlayer : QuestionPage;

public sealed class age : QuestionPage;

public sealed class Helpfamily : QuestionPage;

public sealed class Faaliyatbabasy : QuestionPage;

public sealed class Favaritsvelundrya : QuestionPage;

public sealed class babymobile : QuestionPage;

public sealed class timermobile : QuestionPage;

public sealed class familymobile : QuestionPage;

public sealed class Concern : QuestionPage;

public sealed class training : QuestionPage;

public sealed class Learningcontext : QuestionPage;

public sealed class timewithVelundra : QuestionPage;

public sealed class LearningVeluundra : QuestionPage;

public sealed class Parenteducation : QuestionPage;

public sealed class Onboarding6 : QuestionPage;

public sealed class Onboarding7 : QuestionPage;

public sealed class Onboarding8 : QuestionPage;

public sealed class Onboarding9 : QuestionPage;

/// <summary>Beside the question something gets ready; nobody waits for it.</summary>
public sealed class babyproduction : QuestionPage
{
    public Slider? filltimer;
    public Label? texttimer;
}

/// <summary>How the child is called.</summary>
public sealed class NamePlayer
{
    public Button? nextsubmit;
    public InputField? textinpuName;

    /// <summary>The last that could be a name.</summary>
    [NotInScene]
    public string NameMemeber = "";
}
