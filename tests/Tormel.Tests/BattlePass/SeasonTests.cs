using Tormel.Game.Base.Notifications;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Features.BattlePass;
using Tormel.Game.Features.BattlePass.Popups;
using Tormel.Game.Features.BattlePass.Rewards;
using Xunit;

namespace Tormel.Tests.BattlePass;

/// <summary>A season as a player meets it.</summary>
public sealed class SeasonTests
{
    static readonly DateTime easter = new(2027, 3, 20, 12, 0, 0, DateTimeKind.Utc);

    static BattlePassContext Passes => Contexts.sharedInstance.battlePass;

    static BattlePassEntity Current => BattlePassService.Current!;

    static void GiveTokens(PlayedGame played, int tokens)
    {
        Passes.CreateTokensReceivedEntity(Current.battlePassConfig.Value, tokens, "test", 0);
        played.Step();
    }

    [Fact]
    public void A_season_is_introduced_brings_tokens_and_pays_what_is_taken()
    {
        using var played = new PlayedGame(PlayedGame.At(40), startsAt: easter);
        Assert.True(
            played.Player.WaitFor(
                () => played.Game.IsReady && ModalService.Instance.HasPopup<BattlePassIntroPopup>(),
                30
            )
        );
        Assert.Equal("Easter2027", Current.battlePassId.Value);
        Assert.True(played.Player.Press("Let’s go"));
        Assert.True(played.Player.WaitFor(static () => BattlePassService.IsMainScreenOpen));
        GiveTokens(played, 30);
        played.Player.Wait(2);
        var coins = CurrencyService.GetGoldCurrencyBalance();
        Assert.True(played.Player.Press("50"));
        Assert.Equal(coins + 50, CurrencyService.GetGoldCurrencyBalance());
        played.Crash();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(
            RewardState.Claimed,
            Passes
                .GetBattlePassRewards("Easter2027")
                .First(static reward => reward.battlePassType.Value == BattlePassTrackType.Free)
                .battlePassRewardState.Value
        );
        Assert.Empty(played.Errors);
    }

    /// <summary>Nothing but this text is needed for it.</summary>
    [Fact]
    public void A_new_season_is_one_file()
    {
        using var season = new PlayedSeason(
            """
            "StartDate": "01/05", "EndDate": "01/25",
            "Look": {
              "Title": "Duck pond", "Notes": "Tormel.BattlePass.Easter", "SkinUnlockType": "Seasonal_Easter",
              "Icon": "drop", "Sticker": "pumpkin", "Token": "season/easter", "Mascot": "season/mascot-summer",
              "Top": "#FFC531", "Face": "#E08E00", "Lip": "#8A5200",
              "PaperTop": "#FFFBEA", "PaperBottom": "#D7F1FF", "Ink": "#4A2E00",
              "Extra": "#1C93FF", "ExtraInk": "#FFFFFF",
              "Hem": { "Count": 20, "Lengths": [30, 50], "Color": "#1C93FF" }
            },
            "Levels": [{ "LevelUpCost": 5, "Free": { "Kind": "CoinsReward", "Amount": 77 } }]
            """,
            name: "Ducks"
        );
        var player = season.Game.Player;
        player.WaitForQuietLevel();
        Assert.Equal("Ducks2030", Current.battlePassId.Value);
        Assert.True(MainScreen.IsOpen(Place.Season));
        GiveTokens(season.Game, 5);
        MainScreen.Open(Place.Season);
        Assert.True(player.WaitFor(() => player.FindText("Duck pond") != null));
        Assert.True(player.Press("77"));
        Assert.Equal(77, CurrencyService.GetGoldCurrencyBalance());
    }

    [Fact]
    public void The_player_is_reminded_unless_that_needs_no_reminder()
    {
        using var played = new PlayedGame(PlayedGame.At(40), startsAt: easter);
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal([1801, 1802, 1803, 1804, 1805, 1806], Reminders());
        played.StartsAt = easter.AddHours(5);
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal([1802, 1803, 1804, 1805, 1806], Reminders());
        Assert.Empty(played.Errors);

        static IEnumerable<int> Reminders() =>
            NotificationService
                .Instance.Pending.Select(static note => note.Id ?? 0)
                .Where(static id => id / 100 == 18)
                .Order();
    }
}
