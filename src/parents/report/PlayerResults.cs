using System.Globalization;

namespace Velundra.Parents.Report;

/// <summary>
/// What the child's play tells: how it does in six skills, the strongest three, and games for the weakest. As long as
/// nothing is known of one of them, another board says what is still missing.
/// </summary>
public sealed class PlayerResults : Component
{
    private const string ActivitiesKey = "Activities";
    private const string LastProgressKey = "LastProgress";
    private const string Hub = "Category";
    private const float Filling = 0.6f;

    private static readonly Color Better = SKColor.Parse("#22703F"), Worse = SKColor.Parse("#B0283C");

    public Label? firstSkill;
    public Label? secondSkill;
    public Label? thirdSkill;

    /// <summary>Beside each of the three: its picture, with a star.</summary>
    public ImageView[] strongest = [];
    public Label? strongestTitle;

    /// <summary>How many games were finished.</summary>
    public Label? Activity;

    /// <summary>How the average of all has changed, with an arrow.</summary>
    public Label? avgText;
    public SceneObject? arrow;
    public Label? suggestionText;

    /// <summary>Three games, each with its name below.</summary>
    public ImageView[] suggestedGame = [];
    public Label[] suggestedNames = [];

    /// <summary>One for each skill.</summary>
    public Slider[] bars = [];
    public Label[] averages = [];

    public SceneObject? enableBoard;
    public SceneObject? disableBoard;
    public SceneObject? needResult;

    /// <summary>On the board of a report that is not ready: one for each skill, pale until it is known.</summary>
    public ImageView[] known = [];

    private readonly float[] result = new float[Skill.All.Count];
    private int firstSkillIndex, secondSkillIndex, thirdSkillIndex, worstSkillIndex;
    private IReadOnlyList<GamePurchaseData> sugGame = [];

    private static GamePurchaseData[] Quickest => [.. Catalogue.Games.Where(game => game.startsReport)];

    private float Average => result.Sum() / result.Length;

    public void FirstSkill() => firstSkillIndex = ShowBest(0, firstSkill);

    public void SecondSkill() => secondSkillIndex = ShowBest(1, secondSkill, firstSkillIndex);

    public void ThirdSkill() => thirdSkillIndex = ShowBest(2, thirdSkill, firstSkillIndex, secondSkillIndex);

    /// <summary>Where all are equally good, none of the strongest needs more practice.</summary>
    public void WorstSkill()
    {
        worstSkillIndex = Enumerable.Range(0, result.Length).Except([firstSkillIndex, secondSkillIndex, thirdSkillIndex]).OrderBy(i => result[i]).ThenByDescending(i => i).First();
        Suggest([.. Skill.All[worstSkillIndex].Games], Skill.All[worstSkillIndex].Suggestion);
    }

    /// <summary>The average has changed since it was last looked at.</summary>
    public void ActivityProgress()
    {
        if (Store.Has(ActivitiesKey))
        {
            var change = Average - Store.Number(ActivitiesKey);
            Store.Set(LastProgressKey, change);
            ShowChange(change);
        }
        Store.Set(ActivitiesKey, Average);
    }

    public void LoadSuggestedGame1() => Load(0);

    public void LoadSuggestedGame2() => Load(1);

    public void LoadSuggestedGame3() => Load(2);

    protected override void OnStart()
    {
        var scores = Skill.All.Select(skill => SkillRecords.Scores(skill.Key)).ToArray();
        for (var i = 0; i < scores.Length; i++)
        {
            result[i] = scores[i].Count > 0 ? scores[i].Average() : 0;
            known.ElementAtOrDefault(i)?.Alpha = scores[i].Count > 0 ? 1 : 0.3f;
        }
        var activityPlayed = Math.Max(Store.Int("ActivityPlayed"), Catalogue.Games.Sum(game => Plays.Won(game.nameScene)));
        Activity?.Text = $"{activityPlayed} بازی تمام شده";
        var missing = Skill.All.Where((_, i) => scores[i].Count == 0).Select(skill => skill.Name).ToArray();
        enableBoard.Switch(missing.Length == 0);
        disableBoard.Switch(missing.Length > 0);
        needResult.Switch(missing.Length > 0);
        if (missing.Length > 0)
        {
            needResult?.Get<Label>()?.Text = ChildProfile.SpeakOf(Ask(missing, activityPlayed));
            worstSkillIndex = Chance.Range(0, Skill.All.Count);
            Suggest([.. Quickest, .. Skill.All[worstSkillIndex].Games.Except(Quickest)], "امروز با این‌ها شروع کنید");
            return;
        }
        FirstSkill();
        SecondSkill();
        ThirdSkill();
        if (!Skill.IsStrong(result[thirdSkillIndex]))
        {
            strongestTitle?.Text = "بالاترین عددها تا امروز";
        }
        WorstSkill();
        if (!Store.Has(ActivitiesKey) || Average != Store.Number(ActivitiesKey))
        {
            ActivityProgress();
        }
        else if (Store.Has(LastProgressKey))
        {
            ShowChange(Store.Number(LastProgressKey));
        }
        this.Change(0, 1, Filling, FillBars).Ease(Ease.OutCubic);
    }

    private static string Ask(string[] missing, int activityPlayed)
    {
        var games = $"با {string.Join(" و ", Quickest.Select(game => $"«{game.titlegame}»"))}";
        return missing.Length == Skill.All.Count && activityPlayed == 0
            ? $"فرزندتان هنوز بازی‌ای را تمام نکرده است. {games} شروع کنید؛ بعد همین‌جا گزارش می‌بینید."
            : $"از {string.Join("، ", missing[..^1])}{(missing.Length > 1 ? " و " : "")}{missing[^1]} هنوز بازی‌ای تمام نشده است. {games} هر شش مهارت یک بار دیده می‌شود.";
    }

    private void FillBars(float part)
    {
        for (var i = 0; i < result.Length; i++)
        {
            bars.ElementAtOrDefault(i)?.Value = result[i] / 100 * part;
            averages.ElementAtOrDefault(i)?.Text = MathF.Round(result[i] * part).ToString(CultureInfo.InvariantCulture);
        }
    }

    /// <summary>Of equal ones the later.</summary>
    private int ShowBest(int place, Label? label, params int[] others)
    {
        var best = Enumerable.Range(0, result.Length).Except(others).OrderByDescending(i => result[i]).ThenByDescending(i => i).First();
        label?.Text = Skill.All[best].Name;
        if (strongest.ElementAtOrDefault(place) is { } sign)
        {
            sign.Picture = Skill.All[best].Picture;
            sign.Object.Child("Star").Switch(Skill.IsStrong(result[best]));
        }
        return best;
    }

    private void ShowChange(float change)
    {
        if (MathF.Round(change, 2) == 0)
        {
            avgText?.Text = "مثل گزارش قبلی";
            return;
        }
        var color = change > 0 ? Better : Worse;
        avgText?.Text = string.Create(CultureInfo.InvariantCulture, $"%{change:F2}");
        avgText?.Color = color;
        arrow.Switch(true);
        arrow?.Angle = change > 0 ? -90 : 90;
        arrow?.Get<ImageView>()?.Color = color;
    }

    private void Suggest(IReadOnlyList<GamePurchaseData> games, string sentence)
    {
        suggestionText?.Text = sentence.Trim();
        sugGame = games;
        for (var i = 0; i < sugGame.Count && i < suggestedGame.Length; i++)
        {
            suggestedGame[i].Picture = sugGame[i].imagepanel;
            suggestedNames.ElementAtOrDefault(i)?.Text = sugGame[i].titlegame;
        }
    }

    /// <summary>Until the child has begun to play, all games are found in the hub.</summary>
    private void Load(int place) =>
        Run(WaitAndExecute(WayMarks.HasBegun && sugGame.ElementAtOrDefault(place) is { } game ? game.nameScene : Hub));

    private static IEnumerator<Wait> WaitAndExecute(string sceneName)
    {
        yield return Wait.Seconds(0.1f);
        LoadinManagerParentC.LeadTo(sceneName);
    }
}
