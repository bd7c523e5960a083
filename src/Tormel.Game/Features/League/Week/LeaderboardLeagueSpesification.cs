namespace Tormel.Game.Features.League.Week;

/// <summary>How a league looks.</summary>
public sealed record LeaderboardLeagueSpesification(
    LeaderboardLeagueType LeagueType,
    string CupSprite,
    Color TextColor,
    Color RibbonColor
);
