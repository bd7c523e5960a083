using Tormel.Game.Features.BattlePass.Season;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.BattlePass.Popups;

/// <summary>Says goodbye to a season, and shows what was reached but not taken: the player has it already.</summary>
public sealed class SeasonOverPopup : SimplePopup
{
    protected override void Build()
    {
        var (pass, rewards) = SeasonEnd.Take();
        var look = pass.battlePassConfig.Value.Look;
        Figure(look.Mascot);
        Add(
            Title(Localization.KeyBattlePassEventEnded),
            Copy($"{look.Notes}.Notifications.PassOverNotificationBody")
        );
        if (rewards.Length > 0)
            Add(At(0.4f, PrizeRow.Of(rewards)));
        var answer =
            rewards.Length > 0
                ? Localization.KeyAnswerCollect
                : Localization.KeyLevelCompleteContinue;
        Add(At(0.7f, MainAnswer(answer)));
    }
}
