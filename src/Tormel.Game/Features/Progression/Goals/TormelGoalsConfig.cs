namespace Tormel.Game.Features.Progression.Goals;

[Config("TormelGoals")]
public interface ITormelGoalsConfig
{
    [Remote]
    bool Enabled { get; }

    /// <summary>First level with goals, counted from 0.</summary>
    float MinLevelForGoals { get; }
    Sound GoalCompleteSfx { get; }
    string GoalDefaultIcon { get; }
    Dictionary<GoalType, string> GoalIcons { get; }

    /// <summary>Coins for a goal, at least.</summary>
    [Remote]
    int GoalMinReward { get; }

    /// <summary>Coins for a goal, at most.</summary>
    [Remote]
    int GoalMaxReward { get; }

    /// <summary>What each kind of goal asks for.</summary>
    Dictionary<GoalType, GoalAmounts> Amounts { get; }
}
