namespace Tormel.Game.Builder.Idle;

/// <summary>What an object earns by itself at each of its levels.</summary>
public sealed record IdleObjectConfig(string ObjectId, IReadOnlyList<IdleObjectLevelConfig> Levels)
{
    public IdleObjectLevelConfig GetLevel(int level) => Levels.GetAtIndexClamped(level)!;
}
