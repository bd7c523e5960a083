namespace Tormel.Game.Builder.Upgrades;

public enum UpgradeType
{
    Automation,
    Bank,
    CityHall,
    Marketing,
    Warehouse,
}
