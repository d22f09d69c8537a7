namespace Velundra.Tests.Games.Skill.Keys;

/// <summary>Plays the keys game; other tests do so as well when they need a game that is won.</summary>
internal static class KeysByTouch
{
    public static SceneObject Key(int number) => Find.Tagged($"key{number}")!;

    public static SceneObject Lock(int number) => Find.Tagged($"keySpot{number}")!;

    /// <param name="play">In the game's scene.</param>
    /// <param name="before">What happens in a stage before its keys find their locks.</param>
    public static void WinKeysGame(this Play play, Action<int>? before = null)
    {
        for (var stage = 1; stage <= 3; stage++)
        {
            play.Run(0.1f);
            play.RunUntil(() => IsThere("keySpot3") && IsThere("key3"), $"stage {stage}");
            before?.Invoke(stage);
            for (var number = 3; number >= 1; number--)
            {
                var (key, chest) = (Key(number), Lock(number));
                play.Drag(key.Position, chest.Position);
                Assert.False(key.Exists() || chest.Exists());
            }
        }
    }
    private static bool IsThere(string tag) => Find.Tagged(tag)?.Scale.X > 0.99f;
}
