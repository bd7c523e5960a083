namespace Tormel.Game.Features.Progression.Moves;

/// <summary>
/// A variant of the move limit in which a level starts with few moves and every rank brings more. It is off.
/// </summary>
[Config("MovesOnRankUp")]
public interface IMovesOnRankUpConfig
{
    [Remote]
    bool MovesOnRankUpEnabled { get; }

    /// <summary>Completed levels after which it begins.</summary>
    [Remote]
    int MovesOnRankStartLevel { get; }

    /// <summary>Moves at the start of a level.</summary>
    [Remote]
    int NumberOfStartMoves { get; }

    /// <summary>Moves that a rank adds.</summary>
    [Remote]
    int NumberOfMovesAwardedOnRankUp { get; }

    /// <summary>Seconds after which the explanation goes by itself.</summary>
    float TutorialCloseDelay { get; }
}
