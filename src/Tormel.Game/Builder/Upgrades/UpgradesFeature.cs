namespace Tormel.Game.Builder.Upgrades;

/// <summary>Upgrades that stay.</summary>
sealed class UpgradesFeature : Feature
{
    public UpgradesFeature(Contexts contexts) { }
}
