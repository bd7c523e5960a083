namespace Tormel.Game.Blocks.Levels.Counters;

/// <summary>
/// The win that the player hasn't left behind yet. It is noted in the step in which it counts: whoever closes the game, or
/// loses it to a power cut, before the next level starts goes on with the next level all the same.
/// </summary>
static class WonLevel
{
    public const string Key = "Tormel.WonLevel";
    const int None = -1;

    static readonly Saved<int> noted = new(Key, None);

    static GameContext Game => Contexts.sharedInstance.game;

    public static bool IsNoted => noted.Exists && noted.Value == LevelService.CompletedLevels;

    public static void Note() => noted.Value = LevelService.CompletedLevels;

    public static void Forget()
    {
        if (noted.Exists)
            noted.Delete();
    }

    /// <summary>Moves the player on to the next level without starting it.</summary>
    public static void Count()
    {
        if (!IsNoted)
            return;
        Forget();
        var completed = LevelService.CompletedLevels + 1;
        Game.ReplaceCompletedLevels(completed);
        Game.ReplaceHighestLevel(Math.Min(completed, LevelService.LevelCount - 1));
    }
}
