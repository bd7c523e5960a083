/*
 * Adds an entry to the main screen when a pass becomes active. Its conditions and its note are
 * functions that read the pass when asked, so they follow the season without the entry being built
 * again.
 */
using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Features.BattlePass.Screens;

/// <summary>The way into the season from the main screen. It is there while a season is on, and looks like it.</summary>
sealed class SeasonButton : Feature
{
    public SeasonButton(Contexts contexts)
    {
        var passes = contexts.battlePass;
        Add(
            passes.On(BattlePassMatcher.BattlePassActive.Added(), active => Show(passes, active[0]))
        );
    }

    static void Show(BattlePassContext passes, BattlePassEntity pass)
    {
        var config = pass.battlePassConfig.Value;
        // An unseen season counts as new, and rewards count as news just after it was seen, so the
        // two marks exclude each other. Trim removes the leading no-break space left when no
        // booster runs.
        MainScreen.Add(
            Place.Season,
            new(config.Look.Token, Localization.KeyBattlePassShort, () =>
                BattlePassService.Open(pass)
            )
            {
                OpensAt = () => config.BattlePassStartLevel,
                MayOpen = () => pass.isBattlePassActive && !passes.isBattlePassButtonBlocker,
                IsNewAgain = () => !pass.isBattlePassScreenSeen,
                HasNews = () =>
                    pass.isBattlePassScreenSeen && passes.HasAnyAvailableRewards(config.EventId),
                Note = () => $"{BoosterPill.Multiplier(pass)}\u00A0{TimePill.Text(pass)}".Trim(),
            }
        );
    }
}
