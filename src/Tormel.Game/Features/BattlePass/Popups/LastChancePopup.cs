/*
 * Builds the popup for a season in its last chance, in one of two forms. If rewards are waiting to
 * be claimed, it shows them and offers the way to the main screen or a refusal. Otherwise it shows
 * the next locked reward with a single button to go on.
 */
using Tormel.Game.Features.BattlePass.Rewards;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.BattlePass.Popups;

/// <summary>The season has ended, but the player may still collect for a while.</summary>
public sealed class LastChancePopup : SimplePopup
{
    /// <summary>
    /// Set first thing in Build, because InOrder and the button's callback both read it later.
    /// </summary>
    BattlePassEntity pass = null!;

    protected override void Build()
    {
        pass = BattlePassService.Of(LinkedEntity);
        Figure(pass.battlePassConfig.Value.Look.Mascot);
        Add(Title(Localization.KeyBattlePassOfferPopupTitle));
        var waiting = InOrder(RewardState.Claimable);
        if (waiting.Length > 0)
            Add(
                Copy(Localization.KeyBattlePassOfferPopupDescription),
                At(0.4f, PrizeRow.Of(waiting)),
                At(
                    0.7f,
                    MainAnswer(Localization.KeyBattlePassOfferPopupAll, () =>
                        BattlePassService.ShowMainScreen(pass, "last_chance")
                    )
                ),
                At(0.7f, Answer(Localization.KeyAnswerNotNow))
            );
        else
            Add(
                Copy(Localization.KeyBattlePassOfferPopupNext),
                At(0.4f, PrizeRow.Of(InOrder(RewardState.Locked).Take(1))),
                At(0.7f, MainAnswer(Localization.KeyBattlePassOfferPopupGoOn))
            );
    }

    /// <summary>
    /// Sorts by level, then by track number, so free comes before premium: level 2 free, level 2
    /// premium, level 3 free. Taking the first locked one therefore gives the nearest reward.
    /// </summary>
    BattlePassEntity[] InOrder(RewardState state) =>
        [
            .. Contexts
                .battlePass.GetBattlePassRewards(pass.battlePassId.Value)
                .Where(reward => reward.battlePassRewardState.Value == state)
                .OrderBy(static reward =>
                    (reward.battlePassRewardLevel.Value, reward.battlePassType.Value)
                ),
        ];
}
