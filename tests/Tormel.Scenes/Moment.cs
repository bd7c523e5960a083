namespace Tormel.Scenes;

/// <summary>A movement of the real game, looked at picture by picture.</summary>
/// <param name="Level">The level that is played, counted from 1.</param>
/// <param name="Play">Brings the game to where the movement begins.</param>
/// <param name="Closeness">How many times larger than in the window the pile is shown.</param>
public sealed record Moment(
    string Name,
    int Level,
    Action<Player> Play,
    int Frames = 12,
    double Interval = 0.05,
    float Closeness = 1
)
{
    /// <summary>It is filmed in the dark theme, too.</summary>
    public bool IsInBothThemes { get; init; }

    /// <summary>Plays on from one picture to the next, in place of waiting for the interval.</summary>
    public Action<Player>? GoOn { get; init; }
}
