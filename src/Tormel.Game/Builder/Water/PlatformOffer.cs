using Tormel.Game.Builder.Panels;

namespace Tormel.Game.Builder.Water;

/// <summary>What a raft or pier costs. A press on the water opens it.</summary>
sealed class PlatformOffer() : BoardPanel("platform offer")
{
    protected override void Build() { }
}
