namespace Tormel.Game.Services.Ads;

/// <summary>Other games that a card on a screen presents; none on a desktop.</summary>
[Config("Xpromo")]
public interface IXpromoConfig
{
    XpromoEntry[] XpromoEntries { get; }
}

public sealed record XpromoEntry(
    string Name,
    string AppStoreAppId,
    string GooglePlayAppId,
    string AndroidTracker,
    string iOSTracker,
    string VideoClip
);
