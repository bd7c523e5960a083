namespace Tormel.Game.Blocks.Levels.Layouts;

/// <summary>An ordered row of levels, counted from 0.</summary>
public interface ILevelSet
{
    string Name { get; }
    int LevelCount { get; }

    /// <summary>The first level that comes again after the last; 0 or less leaves it to the level tuning.</summary>
    int ShuffleFrom { get; }

    /// <summary>The path by which <see cref="LevelLibrary"/> finds the level.</summary>
    string GetLevelName(int levelIndex);
}
