using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Keys;

/// <summary>
/// Three locked treasure chests, three keys: the child drags each key to the chest of its colour and shape. Three
/// stages win the game.
/// </summary>
public sealed class ManagerKey : ClassicSkillGame
{
    private const int Stages = 3;

    /// <summary>Keys; the lock at the same place of <see cref="ColorGarbage"/> has the same colour.</summary>
    public List<SceneObject> ballColor = [];

    public List<SceneObject> ColorGarbage = [];

    public SceneObject trCenter = null!;
    public SceneObject trLtr = null!;
    public SceneObject trRtr = null!;
    public SceneObject spawnPoint1 = null!;
    public SceneObject spawnPoint2 = null!;
    public SceneObject spawnPoint3 = null!;

    /// <summary>Plays when a stage is done.</summary>
    public ParticleSystem? pe;

    public SoundClip[] KeyGameVoice = [];

    /// <summary>Zumi's remarks, one for every tap on him.</summary>
    public List<SoundClip> allVocieZumy = [];

    private readonly List<SceneObject> instantiatedBallObjects = [];
    private readonly List<SceneObject> instantiatedGarbageObjects = [];
    private int gameCount;
    private int step;
    private int loadimageint;
    private bool checkIfGameOver;

    protected override IReadOnlyList<string> Skills => ["Intelligence", "Attention"];

    protected override int FirstScenario => 2;

    public void StartGame()
    {
        Hint?.PauseTutorial();
        finish = Final = false;
        if (gameOver)
        {
            return;
        }
        if (gameCount >= Stages)
        {
            finish = true;
            ChangeImageColor(Stages - 1);
            CallLater(Win, 1);
            return;
        }
        checkIfGameOver = false;
        gameCount++;
        ResetGame();
        hard();
    }

    public void ResetGame()
    {
        foreach (var thing in instantiatedBallObjects.Concat(instantiatedGarbageObjects))
        {
            thing.Destroy();
        }
        instantiatedBallObjects.Clear();
        instantiatedGarbageObjects.Clear();
    }

    /// <summary>Builds a stage: three colours, their locks in order, their keys mixed.</summary>
    public void hard()
    {
        if (gameOver)
        {
            return;
        }
        var colors = Enumerable.Range(0, Math.Min(ballColor.Count, ColorGarbage.Count)).ToList();
        if (colors.Count < 3)
        {
            Log.Error("The keys game needs at least three colours of keys and locks");
            return;
        }
        step++;
        colors.Shuffle();
        SceneObject[] lockPlaces = [trCenter, trLtr, trRtr];
        SceneObject[] keyPlaces = [spawnPoint1, spawnPoint2, spawnPoint3];
        keyPlaces.Shuffle();
        for (var i = 0; i < 3; i++)
        {
            instantiatedBallObjects.Add(Put(ballColor[colors[i]], keyPlaces[i], $"key{i + 1}", i));
            instantiatedGarbageObjects.Add(Put(ColorGarbage[colors[i]], lockPlaces[i], $"keySpot{i + 1}", i));
        }
        Hint?.ResetValues();
        PointHint();
        if (step == 1)
        {
            Hint?.SetTutorial("");
            zumi?.Point(spawnPoint2);
        }
    }

    public void PlayRandomVoice() => winzumy.Remark(allVocieZumy);

    protected override void OnStart()
    {
        base.OnStart();
        PlayIntro(audioSource1, KeyGameVoice);
        StartGame();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!gameOver)
        {
            CheckAllDestroyedAndRestart();
        }
    }

    /// <summary>New things wait until the treasures of the last stage have left.</summary>
    private SceneObject Put(SceneObject template, SceneObject place, string tag, int number)
    {
        var copy = template.Copy(place, place.Position);
        copy.Tag = tag;
        copy.Need<ComeIn>().delay = (step > 1 ? OpenChest.Farewell + 0.3f : 0) + number * 0.06f;
        return copy;
    }

    private void CheckAllDestroyedAndRestart()
    {
        if (checkIfGameOver || instantiatedBallObjects.Exists(key => key.Exists()))
        {
            return;
        }
        checkIfGameOver = true;
        if (gameCount < Stages)
        {
            OpenChest.LeaveAll();
        }
        StartGame();
        pe?.Play();
        PraiseStage(loadimageint++);
    }

    /// <summary>From the first key that is left to its lock.</summary>
    protected override void PointHint()
    {
        for (var i = 1; i <= 3; i++)
        {
            if (Find.Tagged($"key{i}") is { } key)
            {
                Hint?.GetObject(key, Find.Tagged($"keySpot{i}"));
                return;
            }
        }
    }
}
