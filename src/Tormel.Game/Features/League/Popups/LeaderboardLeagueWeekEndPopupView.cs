/*
 * Sums up the week from the game state: cup, league, moves and the rewards already noted as
 * claimed. Coins still owed are handed over after a short wait, on a skip or with the button,
 * whichever comes first. The button also raises the flag that asks for a new week.
 */
using Tormel.Game.Features.League.Rewards;
using Tormel.Game.Features.League.Week;
using Tormel.Game.Features.Skins.Pictures;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.League.Popups;

/// <summary>The week is over: where the player came to, what it brought, and on with the next one.</summary>
[ViewAsset("LeaderboardWeekEndPopupView")]
public sealed class LeaderboardLeagueWeekEndPopupView : SimplePopup
{
    const float HandOverTime = 0.9f;

    Element? coins;

    protected override void Build()
    {
        coins = null;
        var league = Contexts.game.leaderboardCurrentLeague.Value;
        Figure(LeaderboardService.GetLeagueSpecification(league).CupSprite);
        Add(
            Heading(
                At(TitleTime, Title(Localization.KeyLeagueWeekEndTitle)),
                At(SublineTime, Subtitle(LeagueTexts.NameOf(league))),
                At(
                    SublineTime,
                    Copy(
                        Localization.Current.LeagueMoves(
                            Grouped(Contexts.game.leaderboardTotalMoveAmount.Value)
                        )
                    )
                )
            )
        );
        // ToArray runs the iterator to its end here, which also sets coins; HandOver needs that
        // tile later as the place where the coins start.
        if (Rewards().ToArray() is { Length: > 0 } rewards)
            Add(Caption(Localization.KeyLeagueWeekEndRewards), At(0.6f, Row(rewards)));
        Add(At(0.5f, MainAnswer(Localization.KeyLeagueWeekEndGoOn, StartWeek)));
        if (LeagueRewards.Owed == 0)
            return;
        ShowCoins();
        At(HandOverTime, HandOver);
    }

    protected override void Skip() => HandOver();

    /// <summary>
    /// Timer, skip and button all lead here, so one popup may call it several times. Without a coin
    /// tile the middle of the screen serves as the start.
    /// </summary>
    void HandOver() => LeagueRewards.HandOver(coins?.ScreenRect.Center ?? Screen.Middle);

    void StartWeek()
    {
        HandOver();
        Contexts.game.isLeaderboardStartNewWeek = true;
    }

    IEnumerable<Element> Rewards()
    {
        var claimed = Contexts.game.leaderboardWeeklyClaimStatus.ClaimedRewards;
        if (claimed.CoinAmount > 0)
            yield return coins = Tile("coins", $"+{Grouped(claimed.CoinAmount)}");
        if (claimed.PuzzlePieces > 0)
            yield return Tile("puzzle", $"+{claimed.PuzzlePieces}");
        if (claimed.SkinId.Length == 0)
            yield break;
        // A skin that is unknown or has no data costs only its own tile and a line in the log; the
        // other rewards still show.
        if (Contexts.game.GetEntityWithSkinId(claimed.SkinId) is { hasSkinData: true } skin)
            yield return Tile(SkinPicture.Of(skin.skinData.Value), Localization.KeyLeagueSkin);
        else
            Log.Error($"invalid skinId for milestone reward {claimed.SkinId}");
    }
}
