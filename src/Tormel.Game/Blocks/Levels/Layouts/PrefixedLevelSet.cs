using System.Globalization;

namespace Tormel.Game.Blocks.Levels.Layouts;

/// <summary>Levels that share a name and differ in their number.</summary>
/// <param name="levelCount">Without it the set ends with the last level that there is.</param>
public sealed class PrefixedLevelSet(
    string name,
    int levelCount = 0,
    string prefix = PrefixedLevelSet.MainPrefix,
    bool startFromOne = true,
    int shuffleFrom = -1
) : ScriptableLevelSet(name, shuffleFrom)
{
    public const string MainPrefix = "Levels/TormelLevel_";

    public override int LevelCount => levelCount > 0 ? levelCount : levelCount = CountLevels();

    public override string GetLevelName(int levelIndex) =>
        prefix
        + (startFromOne ? levelIndex + 1 : levelIndex).ToString(CultureInfo.InvariantCulture);

    /// <summary>A level that is missing among them counts, too: the game then names its file as soon as it starts.</summary>
    int CountLevels() => LevelLibrary.LastNumber(prefix) + (startFromOne ? 0 : 1) ?? 0;
}
