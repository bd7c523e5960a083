namespace Tormel.Game.Builder.Experts;

/// <summary>An expert with his skills, or a free place when the id is empty.</summary>
public sealed record ExpertRoasterData(
    string ExpertId,
    IReadOnlyList<ExpertSkillData> ExpertSkillData
)
{
    public static ExpertRoasterData None { get; } = new("", []);

    public bool IsNone => ExpertId.Length == 0;
}
