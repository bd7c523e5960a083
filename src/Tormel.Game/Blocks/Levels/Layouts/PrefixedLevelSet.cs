using System.Globalization;

namespace Tormel.Game.Blocks.Levels.Layouts;

/// <summary>Levels that share a name and differ in their number.</summary>
public sealed class PrefixedLevelSet(
    string name,
    int levelCount,
    string prefix = PrefixedLevelSet.MainPrefix,
    bool startFromOne = true,
    int shuffleFrom = -1
) : ScriptableLevelSet(name, shuffleFrom)
{
    public const string MainPrefix = "Levels/TormelLevel_";

    public override int LevelCount => levelCount;

    public override string GetLevelName(int levelIndex) =>
        prefix
        + (startFromOne ? levelIndex + 1 : levelIndex).ToString(CultureInfo.InvariantCulture);
}
