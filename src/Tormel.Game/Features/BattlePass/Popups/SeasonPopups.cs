using Tormel.Game.Blocks.Levels.Openers;
using Tormel.Game.Features.BattlePass.Season;

namespace Tormel.Game.Features.BattlePass.Popups;

/// <summary>What a level begins with when a season is new, has its last chance, or is over. The player is told once.</summary>
sealed class SeasonPopups : Feature
{
    readonly Contexts contexts;

    public SeasonPopups(Contexts contexts)
    {
        this.contexts = contexts;
        Add(new AtStart(AddOpeners));
        Add(
            contexts.battlePass.On(BattlePassMatcher.BattlePass.Added(), static passes =>
                passes.ForEach(PlanIntroduction)
            )
        );
    }

    void AddOpeners()
    {
        LevelOpeners.Add(
            20,
            static () => SeasonEnd.IsUntold,
            () => contexts.game.Open<SeasonOverPopup>()
        );
        LevelOpeners.Add(
            30,
            static () =>
                BattlePassService.Current
                    is { isBattlePassLastChance: true, isBattlePassLastChanceSeen: false },
            OfferLastChance
        );
        // Before other news: its tokens are paid from the first day on.
        LevelOpeners.Add(25, static () => FindNew() != null, Introduce);
    }

    void OfferLastChance()
    {
        var pass = BattlePassService.Current!;
        pass.isBattlePassLastChanceSeen = true;
        pass.Save();
        contexts.game.Open<LastChancePopup>().AddBattlePassBridge(pass);
    }

    /// <summary>Some levels later, if the season wants it so, and only for who hasn't looked at it before.</summary>
    static void PlanIntroduction(BattlePassEntity pass)
    {
        if (pass.isBattlePassScreenSeen)
            return;
        var config = pass.battlePassConfig.Value;
        pass.ReplaceBattlePassIntroPopupShowLevel(
            Math.Max(
                LevelService.CompletedLevels + config.BattlePassIntroPopupShowLevelOffset + 1,
                config.BattlePassStartLevel
            )
        );
    }

    static BattlePassEntity? FindNew() =>
        BattlePassService.Current
            is { isBattlePassScreenSeen: false, hasBattlePassIntroPopupShowLevel: true } pass
        && LevelService.CompletedLevels + 1 >= pass.battlePassIntroPopupShowLevel.Value
            ? pass
            : null;

    static void Introduce()
    {
        var pass = FindNew()!;
        pass.RemoveBattlePassIntroPopupShowLevel();
        BattlePassService.ShowIntroPopup(pass);
    }
}
