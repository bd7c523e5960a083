using Tormel.Game.Builder.Analytics;

namespace Brisquell;

/// <summary>What happened since the player entered.</summary>
[Brisquell, Unique]
public sealed class TrackingDataComponent : IComponent
{
    public TrackingData Value;
}
