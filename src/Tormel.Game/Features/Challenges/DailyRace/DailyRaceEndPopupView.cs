/*
 * Shows the result of a finished race and closes it in the service. Building the popup already
 * records the coins as owed and marks the race as collected; the button later pays them out. On
 * leaving, today's race is offered if it is still to come.
 */
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Challenges.DailyRace;

/// <summary>The race is over: the player's place, and the coins for the first three.</summary>
[ViewAsset("DailyRaceEndPopup")]
public sealed class DailyRaceEndPopupView : RewardPopup
{
    /// <summary>
    /// Owe and Pay must use the same key, or the coins owed would not be the ones paid.
    /// </summary>
    const string Place = "daily_race";

    static readonly string[] cups = ["cup-gold", "cup-silver", "cup-bronze"];

    /// <summary>
    /// From 0, and kept from Build because Pay needs it later.
    /// </summary>
    int place;

    protected override void Build()
    {
        place = DailyRaceService.Player.dailyRaceRank.Value;
        var coins = DailyRaceService.GetRewards().ElementAtOrDefault(place);
        // Takes both a cup and coins: third place with a reward of 0 gets the mascot and no
        // payout.
        var hasWon = place < cups.Length && coins > 0;
        // What is seen now is the player's, whatever closes the game.
        if (hasWon)
            Grants.Owe(new(Place, LevelUpRewardType.Coin, coins));
        // Comes after the debt is recorded. From here on the status is RewardCollected and
        // ShowEndPopup no longer opens, so coins not yet owed would be lost if the game closed in
        // between.
        DailyRaceService.Finish();
        if (hasWon)
        {
            Celebrate();
            ShowCoins();
        }
        Figure(hasWon ? cups[place] : "mascot");
        Add(
            Heading(
                At(TitleTime, Celebration(Localization.KeyDailyRaceEndPopupTitle)),
                At(
                    SublineTime,
                    Copy(
                        hasWon
                            ? Localization.Current.DailyRaceEndPopupGoodDesc(
                                PlaceText.Of(place + 1)
                            )
                            : Localization.KeyDailyRaceEndPopupBadDesc
                    )
                )
            )
        );
        if (hasWon)
            Add(Pop(0.6f, Tile("coins", $"+{coins}")));
        Add(
            At(
                hasWon ? 0.8f : 0.5f,
                Collect(
                    hasWon
                        ? Localization.KeyAnswerCollect
                        : Localization.KeyDailyRaceEndPopupOKButton
                ),
                atOnce: true
            )
        );
    }

    protected override void Pay(int times) =>
        Grants.Pay(Place, Card.ScreenRect.Center, $"rank_{place + 1}");

    /// <summary>After a race of yesterday that of today can begin at once.</summary>
    protected override void Leave()
    {
        // The offer only works because Finish has run in Build: while a result waits, OfferToday
        // returns false.
        base.Leave();
        DailyRaceService.OfferToday();
    }
}
