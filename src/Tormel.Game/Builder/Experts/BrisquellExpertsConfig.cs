namespace Tormel.Game.Builder.Experts;

/// <summary>Helpers with skills.</summary>
[Config("BrisquellExperts")]
public interface IBrisquellExpertsConfig
{
    /// <summary>They take the place of camps. They come from the store: on no board is one to be found.</summary>
    [Remote]
    bool ExpertsEnabled { get; }

    /// <summary>How many can work at once.</summary>
    int MaxSlots { get; }

    /// <summary>Fewest others that a skill asks for.</summary>
    int MinEquipConditionAmount { get; }

    /// <summary>One more than the most.</summary>
    int MaxEquipConditionAmount { get; }

    /// <summary>They are objects of the board too.</summary>
    IReadOnlyList<string> ExpertIds { get; }
    IReadOnlyList<ExpertSkillTemplate> SkillDatas { get; }

    /// <summary>For one, two and three skills.</summary>
    ExpertRarityColors[] ExpertRarityColorsMapping { get; }
}

/// <param name="Chance">How well he does it: 0.05 is 5 %.</param>
public sealed record ExpertSkillTemplate(ExpertSkillType SkillType, float Chance);

public sealed record ExpertRarityColors(Color RarityColor, Color NameHolderColor);
