/*
 * Builds the farewell to an ended season from what SeasonEnd holds, and hands the leftover rewards
 * over when the player answers. With no rewards left, the coin display and prize row are left out
 * and the button only says continue.
 */
using Tormel.Game.Features.BattlePass.Season;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.BattlePass.Popups;

/// <summary>Says goodbye to a season, and hands over what was reached but not taken.</summary>
public sealed class SeasonOverPopup : RewardPopup
{
    protected override void Build()
    {
        var rewards = SeasonEnd.Rewards;
        // SeasonEnd must still hold the ended season here; a null one would throw.
        var look = SeasonEnd.Season!.battlePassConfig.Value.Look;
        Figure(look.Mascot);
        Add(
            Title(Localization.KeyBattlePassEventEnded),
            Copy($"{look.Notes}.Notifications.PassOverNotificationBody")
        );
        if (rewards.Length > 0)
        {
            ShowCoins();
            Add(At(0.4f, PrizeRow.Of(rewards)));
        }
        Add(
            At(
                0.7f,
                Collect(
                    rewards.Length > 0
                        ? Localization.KeyAnswerCollect
                        : Localization.KeyLevelCompleteContinue
                )
            )
        );
    }

    /// <summary>
    /// The number of times is ignored, so the rewards are not multiplied. They start from the
    /// middle of the card.
    /// </summary>
    protected override void Pay(int times) => SeasonEnd.HandOver(Card.ScreenRect.Center);
}
