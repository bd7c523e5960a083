namespace Tormel.Game.Features.League.Popups;

/// <summary>When the ranking of the league shows.</summary>
[Config("Vellfair")]
public interface IVellfairConfig
{
    /// <summary>After a level of a mode.</summary>
    [Remote]
    bool ShowOnLevelComplete { get; }

    /// <summary>After a new rank on the main track; without it nobody sees that the next league is reached.</summary>
    [Remote]
    bool ShowOnRankUpComplete { get; }
}
