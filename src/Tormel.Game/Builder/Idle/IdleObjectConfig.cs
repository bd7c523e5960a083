namespace Tormel.Game.Builder.Idle;

/// <summary>What an object earns by itself at each of its levels.</summary>
public sealed record IdleObjectConfig(string ObjectId, IReadOnlyList<IdleObjectLevelConfig> Levels)
{
    public IdleObjectLevelConfig GetLevel(int level) => Levels.GetAtIndexClamped(level)!;

    public bool IsLastLevel(int level) => level + 1 >= Levels.Count;

    /// <summary>Stars that a building of this level has.</summary>
    public int StarLevelsFilled(int level) => Levels.Take(level + 1).Count(static l => l.Star);

    /// <summary>How far a building has come from its last star to the next one, from 0 to 1.</summary>
    public float GetProgress(int level)
    {
        if (IsLastLevel(level))
            return 1;
        var (last, next) = (level, level + 1);
        while (last > 0 && !Levels[last].Star)
            last--;
        while (next < Levels.Count - 1 && !Levels[next].Star)
            next++;
        return (level - last) / (float)(next - last);
    }
}
