namespace Tormel.Game.Builder.Experts;

/// <summary>What an expert does, how well, and who must work beside him.</summary>
public sealed class ExpertSkillData(
    ExpertSkillType type,
    ExpertSkillConditionData condition,
    float chance
)
{
    public ExpertSkillType SkillType { get; } = type;
    public ExpertSkillConditionData SkillConditionData { get; } = condition;

    /// <summary>A share: 0.05 is 5 %.</summary>
    public float Chance { get; } = chance;
}
