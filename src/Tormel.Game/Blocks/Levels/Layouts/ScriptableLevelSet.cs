namespace Tormel.Game.Blocks.Levels.Layouts;

public abstract class ScriptableLevelSet(string name, int shuffleFrom = -1) : ILevelSet
{
    public string Name { get; } = name;
    public int ShuffleFrom { get; } = shuffleFrom;
    public abstract int LevelCount { get; }

    public abstract string GetLevelName(int levelIndex);
}
