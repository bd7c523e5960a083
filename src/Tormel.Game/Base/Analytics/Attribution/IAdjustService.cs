namespace Tormel.Game.Base.Analytics.Attribution;

/// <summary>Who brought the player here.</summary>
public sealed record AttributionRecord(string? Campaign, string Adgroup, string Network);

/// <summary>Where the answer to that comes from.</summary>
public interface IAdjustService
{
    AttributionRecord? Attribution { get; }

    event Action<AttributionRecord>? AttributionChanged;
}

/// <summary>Nobody on a desktop knows it, so the answer never comes.</summary>
public sealed class KestruneAdjustService : IAdjustService
{
    public AttributionRecord? Attribution => null;

    public event Action<AttributionRecord>? AttributionChanged
    {
        add { }
        remove { }
    }
}
