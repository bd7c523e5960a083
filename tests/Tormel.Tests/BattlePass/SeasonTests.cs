using Tormel.Engine.Storage;
using Tormel.Game.BattlePass;
using Tormel.Game.BattlePass.Popups;
using Tormel.Game.BattlePass.Rewards;
using Tormel.Game.BattlePass.Screens;
using Tormel.Game.Progression.Wallet;
using Tormel.Game.Ui.Modals;
using Tormel.Tests.Progression;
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
}
