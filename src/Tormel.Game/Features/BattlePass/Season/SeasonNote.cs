namespace Tormel.Game.Features.BattlePass.Season;

/// <summary>A reminder of a season.</summary>
/// <param name="TrackingId">Also the part of the text keys that tells it from the others.</param>
/// <param name="DeliveryTimeInHours">Hours after the season began, or before it ends.</param>
/// <param name="IsOfLastChance">Only where the season has a last chance, and counted from the end of that.</param>
/// <param name="CancelIfPlayerOpensAppInHours">
/// Who plays later than this after the beginning needs no reminder; 0 = everybody does.
/// </param>
public sealed record SeasonNote(
    string TrackingId,
    int Id,
    float DeliveryTimeInHours,
    bool CountsFromEnd = false,
    bool IsOfLastChance = false,
    float CancelIfPlayerOpensAppInHours = 0
);
