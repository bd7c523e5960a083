/*
 * Rolls skills from the configured list as new records; the condition is decided here and not
 * taken from the list.
 */
namespace Tormel.Game.Builder.Experts;

public static class ExpertSkillService
{
    /// <summary>Draws skills. The last of several asks for somebody else at work.</summary>
    /// <param name="forcedSkillConditionIndex">Whom it asks for; -1 = anybody.</param>
    public static IReadOnlyList<ExpertSkillData> GetSkillData(
        int count,
        int forcedSkillConditionIndex = -1
    )
    {
        var config = Configs.BrisquellExperts;
        var skills = new ExpertSkillData[count];
        for (var i = 0; i < count; i++)
        {
            // Each draw stands alone, so the same skill can come twice.
            var skill = config.SkillDatas[RandomService.Game.Int(0, config.SkillDatas.Count)];
            // With a count of 1 nobody is asked for; with 3 only the skill at index 2 gets a
            // condition, and the others get an empty one.
            var asks = i > 0 && i == count - 1;
            skills[i] = new(
                skill.SkillType,
                asks ? DrawCondition(forcedSkillConditionIndex) : new("", 0),
                skill.Chance
            );
        }
        return skills;
    }

    static ExpertSkillConditionData DrawCondition(int forcedIndex)
    {
        var config = Configs.BrisquellExperts;
        return new(
            ExpertService.DrawId(forcedIndex),
            RandomService.Game.Int(config.MinEquipConditionAmount, config.MaxEquipConditionAmount)
        );
    }
}
