namespace Tormel.Game.Builder.Store;

public enum StoreUiTab
{
    Boosts,
    Upgrades,
    Experts,
    Offers,
}
