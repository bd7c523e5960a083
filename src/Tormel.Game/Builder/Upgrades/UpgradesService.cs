namespace Tormel.Game.Builder.Upgrades;

public static class UpgradesService
{
    /// <summary>Puts an upgrade back to its first level, with its price and what it does.</summary>
    public static void Reset(Contexts contexts, UpgradeType type) { }
}
