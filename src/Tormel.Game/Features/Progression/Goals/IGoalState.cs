namespace Tormel.Game.Features.Progression.Goals;

/// <summary>A count that a goal goes by.</summary>
public interface IGoalState
{
    /// <summary>Answers whether this state reaches the end, and how much of the way is done, from 0 to 1.</summary>
    bool IsComplete(IGoalState start, IGoalState end, ref float progress);
    string GetDescription(Localization localization, IGoalState start);
}
