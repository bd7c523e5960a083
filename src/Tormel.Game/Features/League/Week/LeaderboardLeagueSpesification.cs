namespace Tormel.Game.Features.League.Week;

/// <summary>How a league looks.</summary>
/// <param name="TextColor">Without effect: its name is written as all others.</param>
/// <param name="RibbonColor">Without effect: cups have the colours of their leagues.</param>
public sealed record LeaderboardLeagueSpesification(
    LeaderboardLeagueType LeagueType,
    string CupSprite,
    Color TextColor,
    Color RibbonColor
);
