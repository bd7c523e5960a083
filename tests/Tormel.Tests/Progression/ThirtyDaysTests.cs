/*
 * Plays thirty days with random wins, restarts and crashes, and compares the wallet each day with
 * the payments heard in the analytics events. Listen fills the list of payments, Win plays a level
 * through Answer and ClickBlock, and End restarts, crashes or leaves the game alone. After a crash
 * ForgetUnsaved cuts the list back to what the store holds. Listen has to be called again after
 * each restart or crash, or later payments would be missing from the sum.
 */
using Tormel.Game.Base.Analytics;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Main.Developer;
using Xunit;

namespace Tormel.Tests.Progression;

/// <summary>
/// A month with everything that pays on the way. Whatever happens to the game, the wallet holds what was paid and nothing else.
/// </summary>
public sealed class ThirtyDaysTests
{
    const int Days = 30;

    /// <summary>
    /// The fixed seed gives the same choices in each run, so a failure can be repeated. One more
    /// call anywhere shifts all that follow.
    /// </summary>
    readonly Random chance = new(7);
    /// <summary>
    /// In the order they were made, with spending as negative amounts, so the sum is the balance
    /// expected.
    /// </summary>
    readonly List<int> payments = [];

    /// <summary>Payments that are known to be saved.</summary>
    int safe;

    [Fact, Trait("Category", "Slow")]
    public void Restarts_kills_and_a_clock_that_jumps_leave_the_wallet_exact()
    {
        using var played = new PlayedGame(PlayedGame.At(8));
        Listen();
        // Stays the base for the whole month: day 6 is played on day 3, day 10 on day 50, and day
        // 11 on day 11 again, 39 days back.
        var today = played.Game.Host.Clock.UtcNow;
        for (var day = 0; day < Days; day++)
        {
            // Now and then the player sets the clock back, or far ahead.
            SetClock(
                played,
                today.AddDays(
                    day % 7 == 6 ? day - 3
                    : day % 11 == 10 ? day + 40
                    : day
                )
            );
            for (var level = chance.Next(1, 4); level > 0; level--)
                Win(played);
            played.Step(chance.Next(1, 200));
            End(played);
            Assert.Equal((day, payments.Sum()), (day, CurrencyService.GetGoldCurrencyBalance()));
        }
        // Without enough payments the daily comparison would prove little, as an empty list
        // matches an empty wallet.
        Assert.True(payments.Count > Days, $"{payments.Count} payments");
        Assert.Empty(played.Errors);
    }

    void Listen() =>
        Tracking.Instance.FirebaseEventLogged += (name, values) =>
        {
            if (
                name is ("currency_receive" or "currency_spend")
                && values.Any(static value => value.StringValue == "SoftCurrency")
            )
                payments.Add(
                    (int)values.First(static value => value.ParameterName == "amount").LongValue
                        * (name == "currency_receive" ? 1 : -1)
                );
        };

    static void SetClock(PlayedGame played, DateTime now)
    {
        // The clock moves only between pause and resume, as if time had passed while the game was
        // away.
        played.Game.Pause();
        played.Step();
        played.Game.Host.Clock.SetUtcNow(now);
        played.Game.Resume();
    }

    void Win(PlayedGame played)
    {
        // An answered popup makes the condition false, so the wait goes on. CanPlay counts only
        // when there was nothing to answer.
        Assert.True(
            played.Player.WaitFor(
                () => played.Game.IsReady && (CanPlay || !Answer(played) && CanPlay),
                120
            ),
            "No level begins."
        );
        for (var steps = 0; !PlayedGame.World.isLevelComplete; steps++)
        {
            Assert.True(
                steps < 20000,
                $"{LevelService.CurrentLevelType} level {LevelService.CurrentLevel + 1} never ends: {PlayedGame.Left} blocks, {AutoClosePopups.Top}"
            );
            if (!Answer(played))
                ClickBlock();
            played.Step(2);
        }
        // Sometimes the next thing happens while the popup still shows what was won.
        played.Step(chance.Next(0, 400));
    }

    /// <summary>Some levels have blocks that only a bump wakes up.</summary>
    void ClickBlock()
    {
        var blocks = PlayedGame.World.GetGroup(BlockService.BlockMatcher).GetEntities();
        // A block that can leave goes first. Only when there is none is a random one clicked, in
        // about one call of 30.
        var block = Array.Find(blocks, BlockService.CanLeave);
        if (block == null && blocks.Length > 0 && chance.Next(30) == 0)
            block = blocks[chance.Next(blocks.Length)];
        block?.isClickedBlock = true;
    }

    static bool CanPlay =>
        PlayedGame.World is { isAllFadeInComplete: true, isLevelComplete: false }
        && !ModalService.Instance.HasAnyModalUi;

    /// <summary>Usually the plain answer, sometimes whatever is largest: breaks, gifts, skins.</summary>
    bool Answer(PlayedGame played)
    {
        if (AutoClosePopups.Top == null)
            return false;
        if (chance.Next(3) == 0 && played.Player.FindBiggestButton() is { } place)
            played.Player.Tap(place);
        else
            played.Player.GoOn();
        return true;
    }

    void End(PlayedGame played)
    {
        switch (chance.Next(3))
        {
            case 0:
                played.Restart();
                break;
            case 1:
                played.Crash();
                ForgetUnsaved(played);
                break;
            default:
                return;
        }
        Listen();
        played.Step(100);
        safe = payments.Count;
    }

    /// <summary>A power cut takes the last moments, payments and coins alike.</summary>
    void ForgetUnsaved(PlayedGame played)
    {
        var saved = played.Game.Host.Store.GetInt(WalletSaves.Coins.Key);
        var kept = payments.Count;
        // Finds the longest run of payments that adds up to the saved coins. With payments 10, 20
        // and 15, safe at 1 and 30 saved, the 15 is dropped. It stops at safe, so losing a payment
        // known to be saved fails the assertion below.
        while (kept > safe && payments.Take(kept).Sum() != saved)
            kept--;
        payments.RemoveRange(kept, payments.Count - kept);
        Assert.Equal(payments.Sum(), saved);
    }
}
