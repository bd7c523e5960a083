/*
 * Lists the kinds of skill an expert can have; a new number would turn saved skills into others.
 */
namespace Tormel.Game.Builder.Experts;

/// <summary>Saved by number.</summary>
public enum ExpertSkillType
{
    IncreaseGoldProfitFromHouses = 0,
    ChanceToDoubleXpFromMerges = 1,
    ChanceToDoubleStackItemsOnMerge = 2,
    ChanceToDuplicateItemsOnMerge = 3,
    ChanceToSpawnHigherLevelItem = 4,
    ChanceToInstantLevelUpItemsOnStack = 5,
}
