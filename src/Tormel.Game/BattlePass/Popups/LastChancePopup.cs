/*
 * Builds the popup that shows what is still unclaimed in an ended pass and leads to its main
 * screen. FindNext picks the unclaimed rewards, lowest level first, and PrizeRow shows the first
 * three and counts the rest. The order by level therefore decides which ones the player sees.
 */
using Tormel.Game.BattlePass.Rewards;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.BattlePass.Popups;

/// <summary>The season has ended, but the player may still collect for a while.</summary>
public sealed class LastChancePopup : SimplePopup
{
    protected override void Build()
    {
        // The mascot, the rewards and the main button all go by this pass, so it is looked up
        // first.
        var pass = BattlePassService.Of(LinkedEntity);
        Figure(pass.battlePassConfig.Value.Look.Mascot);
        Add(
            Title(Localization.KeyBattlePassOfferPopupTitle),
            Copy(Localization.KeyBattlePassOfferPopupDescription),
            At(0.4f, PrizeRow.Of(FindNext(pass))),
            At(
                0.7f,
                MainAnswer(Localization.KeyBattlePassOfferPopupAll, () =>
                    BattlePassService.ShowMainScreen(pass, "last_chance")
                )
            ),
            At(0.7f, Answer(Localization.KeyAnswerNotNow))
        );
    }

    /// <summary>What waits to be taken, then what comes next.</summary>
    IEnumerable<BattlePassEntity> FindNext(BattlePassEntity pass) =>
        Contexts
            .battlePass.GetBattlePassRewards(pass.battlePassId.Value)
            .Where(static reward => reward.battlePassRewardState.Value != RewardState.Claimed)
            .OrderBy(static reward => reward.battlePassRewardLevel.Value);
}
