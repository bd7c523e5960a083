using Tormel.Game.Levels.Openers;

namespace Tormel.Game.BattlePass.Season;

/// <summary>Tells the player of a new season: its popup opens with a level, unless the player has looked at the season before.</summary>
sealed class Introduction : Feature
{
    readonly Contexts contexts;

    public Introduction(Contexts contexts)
    {
        this.contexts = contexts;
        Add(new AtStart(() => LevelOpeners.Add(30, () => FindNew() != null, Open)));
        Add(
            contexts.battlePass.On(BattlePassMatcher.BattlePass.Added(), passes =>
                passes.ForEach(Plan)
            )
        );
    }

    /// <summary>Some levels later, if the season wants it so.</summary>
    void Plan(BattlePassEntity pass)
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

    BattlePassEntity? FindNew() =>
        contexts.battlePass.GetFirstActiveBattlePass()
            is { isBattlePassScreenSeen: false, hasBattlePassIntroPopupShowLevel: true } pass
        && LevelService.CompletedLevels + 1 >= pass.battlePassIntroPopupShowLevel.Value
            ? pass
            : null;

    void Open()
    {
        var pass = FindNew()!;
        pass.RemoveBattlePassIntroPopupShowLevel();
        BattlePassService.ShowIntroPopup(pass);
    }
}
