namespace Tormel.Game.Builder.Experts;

/// <summary>An expert with his skills, or a free place when the id is empty.</summary>
public sealed class ExpertRoasterData(string expertId, List<ExpertSkillData>? skills = null)
{
    public string ExpertId { get; } = expertId;
    public List<ExpertSkillData>? ExpertSkillData { get; } = skills;
}
