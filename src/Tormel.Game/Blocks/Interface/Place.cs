namespace Tormel.Game.Blocks.Interface;

/// <summary>
/// The ways into the rest of the game, in the order in which players get to know them. Each has its place for good, so
/// that nothing a player knows ever moves.
/// </summary>
public enum Place
{
    // What changes every day.
    Season,
    Calendar,
    League,
    DailyRace,

    // What grows.
    Builder,
    Puzzles,
    Dioramas,
    Characters,

    // Other ways to play.
    Letters,
    BotRace,
    Colours,
}
