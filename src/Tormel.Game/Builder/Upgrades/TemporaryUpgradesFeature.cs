namespace Tormel.Game.Builder.Upgrades;

/// <summary>Upgrades for one board.</summary>
sealed class TemporaryUpgradesFeature : Feature
{
    public TemporaryUpgradesFeature(Contexts contexts) { }
}
