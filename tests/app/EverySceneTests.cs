using System.Runtime.CompilerServices;
using Velundra.Tests.Kit;

namespace Velundra.Tests.App;

/// <summary>A toddler with both hands on the screen: presses, wipes and lets go anywhere, and whatever opens is touched as well.</summary>
public sealed class EverySceneTests
{
    private const int Minutes = 1;

    /// <summary>Milliseconds for workers that still have to do with a scene which has been left.</summary>
    private const int Patience = 5000;

    private readonly Random hand = new(3);
    private readonly Dictionary<long, Vector2> fingers = [];
    private long last;

    public static TheoryData<string> Names => [.. Workbench.SceneNames()];

    [Theory]
    [MemberData(nameof(Names))]
    public void Stands_a_minute_of_wild_touches_without_a_fault_and_goes_whole(string scene)
    {
        using var elsewhere = new TestScenes("elsewhere");
        using var play = new Play(scene);
        PlayWildly();
        var left = Leave(play);
        if (!SpinWait.SpinUntil(() => IsGone(left), Patience))
        {
            // Classes that nobody has used yet read their tables now, and may see them all.
            Scenes.Active.Folder = null;
            var held = Array.Find(left, thing => thing.IsAlive)?.Target;
            Assert.Fail($"{held?.GetType().Name} of {scene} is still held: {Holders.Of(held!)}");
        }
    }

    /// <summary>By itself, so that nothing of the scene stays in this machine's hands.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference[] Leave(Play play)
    {
        WeakReference[] left = [.. Find.All<Component>(inactive: true).Where(thing => thing.Object.Scene == Scenes.Active).Select(thing => new WeakReference(thing))];
        play.Open("elsewhere");
        return left;
    }

    private static bool IsGone(WeakReference[] left)
    {
        Game.Frame();
        GC.Collect();
        return !Array.Exists(left, thing => thing.IsAlive);
    }

    private void PlayWildly()
    {
        for (var frames = Minutes * 3600; frames > 0; frames--)
        {
            if (fingers.Count < 3 && hand.Next(10) == 0)
            {
                Touch(++last, TouchPhase.Began, new Vector2(hand.Next(1920), hand.Next(1080)));
            }
            foreach (var (finger, place) in fingers.ToArray())
            {
                var phase = hand.Next(15) > 0 ? TouchPhase.Moved : hand.Next(20) > 0 ? TouchPhase.Ended : TouchPhase.Cancelled;
                Touch(finger, phase, place + new Vector2(hand.Next(-80, 81), hand.Next(-80, 81)));
            }
            Game.Frame();
        }
    }

    private void Touch(long finger, TouchPhase phase, Vector2 place)
    {
        Touches.Feed(finger, phase, place);
        fingers[finger] = place;
        if (phase is TouchPhase.Ended or TouchPhase.Cancelled)
        {
            fingers.Remove(finger);
        }
    }
}
