using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Progression.GiftBar;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Progress;
using Xunit;

namespace Tormel.Tests.Progression;

/// <summary>The gift that fills up with every win, where it is switched on.</summary>
public sealed class GiftBarTests
{
    static PlayedGame Start(int progress, int opened = 1, string more = "") =>
        SmallLevel.At(
            30,
            store =>
            {
                store.SetInt("GiftBox.Progress", progress);
                store.SetInt("GiftBox.Index", opened);
            },
            $$"""{"GiftBox_Enabled":true,"GiftBox_MinProgress":20,"GiftBox_MaxProgress":21{{more}}}"""
        );

    [Fact]
    public void Every_win_brings_it_nearer()
    {
        using var played = Start(30);
        played.Clear<SkinTrackPopup>();
        Assert.True(played.Player.WaitFor(() => played.Player.FindText("Next gift") != null));
        played.Player.Wait(3);
        Assert.False(ModalService.Instance.HasPopup<GiftBarPopup>());
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(50, GiftBarService.Progress);
    }

    /// <summary>The power may go at any moment: the gift comes once, and its bar begins anew.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2.5)]
    [InlineData(9)]
    public void A_full_bar_brings_one_gift(double seconds)
    {
        using var played = Start(95, more: ",\"GiftBox_SkinPercentage\":0");
        played.Clear<SkinTrackPopup>();
        Assert.True(
            played.Player.WaitFor(static () => ModalService.Instance.HasPopup<GiftBarPopup>())
        );
        var before = CurrencyService.GetGoldCurrencyBalance();
        Assert.True(played.Player.Press("Take the gift"));
        Assert.True(played.Player.Press("Click to open", 8));
        Assert.InRange(CurrencyService.GetGoldCurrencyBalance() - before, 30, 60);
        Assert.Equal((0, 2), (GiftBarService.Progress, PlayedGame.World.giftIndex.Value));
        played.Player.Wait(seconds);
        played.Crash();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(GiftBarService.Progress == 0 ? 2 : 1, PlayedGame.World.giftIndex.Value);
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void The_first_one_is_a_skin_and_free()
    {
        using var played = Start(95, opened: 0);
        var skins = SkinService.GetAllSkinsByType(SkinUnlockType.Progress);
        played.Clear<SkinTrackPopup>();
        Assert.True(played.Player.Press("Take the gift", 8));
        Assert.True(played.Player.Press("Click to open"));
        Assert.Single(skins, static skin =>
            PlayedGame.World.GetEntityWithSkinId(skin.Id)!.isSkinUnlocked
        );
    }

    [Fact]
    public void Who_leaves_it_begins_with_an_empty_bar()
    {
        using var played = Start(95);
        played.Clear<SkinTrackPopup>();
        Assert.True(played.Player.Press("Leave it", 8));
        Assert.True(played.Player.WaitFor(() => played.Player.FindText("Maybe next time") != null));
        Assert.Equal((0, 1), (GiftBarService.Progress, PlayedGame.World.giftIndex.Value));
    }
}
