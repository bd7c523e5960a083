namespace Tormel.Game.Blocks.Levels.Layouts;

/// <summary>Levels named one by one, a name a line.</summary>
public sealed class ListedLevelSet(string name, string? list, int shuffleFrom = -1)
    : ScriptableLevelSet(name, shuffleFrom)
{
    readonly string[] names = GenerateNames(list);

    public override int LevelCount => names.Length;

    public override string GetLevelName(int levelIndex) => names[levelIndex];

    /// <summary>Only a line feed ends a name: a carriage return would stay part of it.</summary>
    public static string[] GenerateNames(string? list) =>
        list?.Split('\n', StringSplitOptions.RemoveEmptyEntries) ?? [];
}
