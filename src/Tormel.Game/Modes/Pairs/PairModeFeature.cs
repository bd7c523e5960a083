namespace Tormel.Game.Modes.Pairs;

/// <summary>Two blocks that belong together leave together.</summary>
sealed class PairModeFeature : Feature
{
    public PairModeFeature(Contexts contexts) { }
}
