namespace Tormel.Game.Builder.Experts;

/// <summary>So many experts of a kind must work too; an empty id asks for nobody.</summary>
public sealed record ExpertSkillConditionData(string Id, int Amount);
