namespace Tormel.Game.Builder.Experts;

/// <summary>Experts that must work beside this one; an empty id asks for none.</summary>
public sealed class ExpertSkillConditionData(string id, int amount, bool isUnlocked)
{
    public string Id { get; } = id;
    public int Amount { get; } = amount;
    public bool IsUnlocked { get; set; } = isUnlocked;
}
