namespace Tormel.Game.Features.Progression.Goals;

/// <summary>How much a kind of goal asks for: at first, at most, and more each time it is reached.</summary>
public sealed record GoalAmounts(int Min, int Max, int Increase)
{
    /// <summary>What the next goal asks for after so many of its kind.</summary>
    public int After(int completed) => Math.Min(Min + completed * Increase, Max);
}
