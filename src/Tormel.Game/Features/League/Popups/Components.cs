/// <summary>
/// Markers without data; the close request reaches listening popups as an event, and cleanup
/// destroys its entity.
/// </summary>
public sealed class LeaderboardPopupComponent : IComponent;

/// <summary>The ranking opens.</summary>
[Unique, FlagPrefix("show")]
public sealed class LeaderboardRankComponent : IComponent;

[Unique, Event(Any), Cleanup(DestroyEntity, Order = 20)]
public sealed class LeaderboardCloseActivePanelsComponent : IComponent;
