namespace Velundra.Games.Cooking.Common.Products;

/// <summary>A kitchen in which serving an order is measured by the clock.</summary>
public abstract class TimedKitchen : ProductKitchen
{
    private static readonly string[] Skills = ["Intelligence", "Memory", "Attention"];

    /// <summary>Seconds for the best and for no score.</summary>
    public int minTime = 45;
    public int maxTime = 160;

    [NotInScene]
    public float time1 { get; private set; }

    protected override void OnFrame()
    {
        base.OnFrame();
        time1 += IsFinished ? 0 : Clock.Delta;
    }

    protected override void Rate()
    {
        SkillRecords.AddBadge("Creative");
        SkillRecords.AddBadge("LittleCook");
        if (HasOrder)
        {
            FinalTime();
        }
        else
        {
            RatePicks();
        }
    }

    private void FinalTime()
    {
        var score = SkillRecords.TimingScore(time1, minTime, maxTime);
        SkillRecords.KeepResult(Scenes.Active.Name, score);
        foreach (var skill in Skills)
        {
            SkillRecords.Append(skill, score);
        }
        SkillRecords.CountPlay();
    }
}
