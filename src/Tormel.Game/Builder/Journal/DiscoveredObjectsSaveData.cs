namespace Tormel.Game.Builder.Journal;

public sealed record DiscoveredObjectsSaveData(string[] Data)
{
    public const string Key = "DiscoveredObjects";
}
