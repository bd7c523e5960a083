namespace Tormel.Game.Builder.Upgrades;

/// <summary>Every upgrade works from the first moment on, as far as the player has brought it.</summary>
sealed class InitializeUpgradesSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        foreach (var data in Configs.BrisquellUpgrades.Upgrades)
        {
            var upgrade = contexts.brisquell.CreateEntity();
            upgrade.AddUpgradeType(data.Type);
            upgrade.AddMaxLevel(data.UpgradeConfig.MaxLevel);
            UpgradesService.SetLevel(contexts, upgrade, Host.Current.Store.GetInt(data.Key));
        }
    }
}
