namespace Tormel.Game.Modes.MatchBlocks;

/// <summary>Three of a kind in the tray.</summary>
sealed class MatchBlockFeature : Feature
{
    public MatchBlockFeature(Contexts contexts) { }
}
