namespace Velundra.Parents.Report;

/// <summary>A card for each skill: what it means, what the child's play tells of it, and what one can do for it at home.</summary>
public sealed class SkillWords : Component
{
    /// <summary>Copied for each of them; its things have the names that stand here.</summary>
    public SceneObject card = null!;

    protected override void OnStart()
    {
        foreach (var skill in Skill.All)
        {
            var one = card.Copy(card.Parent);
            one.SiblingIndex = card.SiblingIndex;
            one.Child("Sign")!.Need<ImageView>().Picture = skill.Picture;
            one.Child("Title")!.Need<Label>().Text = skill.Name;
            one.Child("Means")!.Need<Label>().Text = skill.Means;
            var scores = SkillRecords.Scores(skill.Key);
            var told = scores.Count > 0 ? skill.Tell(scores.Average()) : "هنوز بازی‌ای از آن تمام نشده است.";
            one.Child("Words")!.Need<Label>().Text = $"{told}\nدر خانه: {skill.AtHome}";
            one.ActiveSelf = true;
        }
    }
}
