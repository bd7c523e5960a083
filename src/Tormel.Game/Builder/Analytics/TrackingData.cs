namespace Tormel.Game.Builder.Analytics;

/// <summary>What happened since the player entered the builder.</summary>
public sealed class TrackingData
{
    /// <summary>Seconds spent in the builder before.</summary>
    public float StartTime { get; set; }
    public int CratesSpawned { get; set; }
    public int ObjectsSpawned { get; set; }
    public int ObjectsMerged { get; set; }
    public int ObjectsEvolved { get; set; }
    public BigInteger StartSoftCurrency { get; set; }
    public BigInteger StartHardCurrency { get; set; }
    public int StartLevel { get; set; }
}
