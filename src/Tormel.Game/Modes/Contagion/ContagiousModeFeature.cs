namespace Tormel.Game.Modes.Contagion;

/// <summary>Fire spreads from block to block until the last one is saved.</summary>
sealed class ContagiousModeFeature : Feature
{
    public ContagiousModeFeature(Contexts contexts) { }
}
