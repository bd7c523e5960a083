/*
 * Pairs a skill with its condition and its strength, and words it for the player through
 * Description, which is put together anew on every read.
 */
namespace Tormel.Game.Builder.Experts;

/// <summary>What an expert does, and who must work beside him.</summary>
/// <param name="Chance">How well he does it: 0.05 is 5 %.</param>
public sealed record ExpertSkillData(
    ExpertSkillType SkillType,
    ExpertSkillConditionData SkillConditionData,
    float Chance
)
{
    public string Description
    {
        get
        {
            // A Chance of 0.125 gives "12.5", while 0.05 gives "5" without a decimal.
            var percent = (Chance * 100).ToString("0.#", LocalizationService.Instance.Numbers);
            var texts = Localization.Current;
            // ChanceToInstantLevelUpItemsOnStack has no case of its own and takes the default, as
            // would a saved number that the enum doesn't name.
            return SkillType switch
            {
                ExpertSkillType.IncreaseGoldProfitFromHouses => texts.BuilderSkillHouses(percent),
                ExpertSkillType.ChanceToDoubleXpFromMerges => texts.BuilderSkillExperience(percent),
                ExpertSkillType.ChanceToDoubleStackItemsOnMerge => texts.BuilderSkillStack(percent),
                ExpertSkillType.ChanceToDuplicateItemsOnMerge => texts.BuilderSkillCopy(percent),
                ExpertSkillType.ChanceToSpawnHigherLevelItem => texts.BuilderSkillCrates(percent),
                _ => texts.BuilderSkillFull(percent),
            };
        }
    }
}
