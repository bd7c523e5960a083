namespace Tormel.Game.Base.Ads;

/// <summary>Other games that a card in the settings presents; none as shipped.</summary>
[Config("Xpromo")]
public interface IXpromoConfig
{
    XpromoEntry[] XpromoEntries { get; }

    /// <summary>The web address of a game's page, without its id at the end.</summary>
    string StorePage { get; }

    /// <summary>The web address that is told of a click, without the game's tracker at the end; empty = nobody is.</summary>
    string ClickPage { get; }
}

/// <param name="VideoClip">A film in `content/films/`.</param>
/// <param name="AppStoreAppId">Without effect: GooglePlayAppId counts.</param>
/// <param name="iOSTracker">Without effect: AndroidTracker counts.</param>
public sealed record XpromoEntry(
    string Name,
    string AppStoreAppId,
    string GooglePlayAppId,
    string AndroidTracker,
    string iOSTracker,
    string VideoClip
);
