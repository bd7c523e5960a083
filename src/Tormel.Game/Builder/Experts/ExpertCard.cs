using Tormel.Game.Builder.Store;

namespace Tormel.Game.Builder.Experts;

/// <summary>An expert, his skills, and what can be done with him.</summary>
sealed class ExpertCard(Contexts contexts, ExpertRoasterData expert, UiButton button)
    : StoreCard(
        new ExpertPortrait(expert),
        NameOf(contexts, expert.ExpertId),
        "",
        button,
        SkillsOf(contexts, expert)
    )
{
    public static string NameOf(Contexts contexts, string id) =>
        contexts.brisquell.configMap.BoardObjectConfigs[id].Name;

    /// <summary>Each with a tick, or with a lock and what it waits for.</summary>
    public static Column SkillsOf(Contexts contexts, ExpertRoasterData expert)
    {
        var rows = new Column { Across = Align.Start, Spacing = 18 };
        foreach (var skill in expert.ExpertSkillData)
        {
            var (id, amount) = skill.SkillConditionData;
            var isMet = ExpertService.IsSkillConditionMet(contexts, id, amount);
            var text = Kit.Caption(
                isMet
                    ? skill.Description
                    : Localization.Current.BuilderSkillNeeds(
                        $"{amount}",
                        Localization.Current[NameOf(contexts, id)]
                    )
            );
            text.Wraps = true;
            var row = Kit.Row(
                Kit.Icon(isMet ? "check" : "lock", 36, isMet ? Tones.Mint : Tones.Mute),
                text.Growing()
            );
            row.Along = Align.Start;
            rows.Put(row);
        }
        return rows;
    }
}
