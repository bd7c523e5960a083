using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Progression.GiftBoxes;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Progress;
using Xunit;

namespace Tormel.Tests.Progression;

public sealed class GiftBoxTests
{
    static int Boxes => GiftBoxService.GetGiftBoxes(PlayedGame.World).Count;

    static string[] Skins =>
        [.. SkinService.GetAllSkinsByType(SkinUnlockType.GiftBox).Select(static skin => skin.Id)];

    [Theory]
    [InlineData(13, 0)]
    [InlineData(14, 1)]
    [InlineData(24, 1)]
    [InlineData(25, 0)]
    public void A_box_hides_on_every_tenth_level(int level, int boxes)
    {
        using var played = SmallLevel.At(level);
        Assert.Equal(boxes, Boxes);
    }

    [Fact]
    public void Ten_fast_taps_open_one_box_with_one_gift()
    {
        using var played = SmallLevel.At(14);
        played.Clear<GiftBoxPopup>();
        Assert.True(played.Player.Press("Take the gift"));
        Assert.True(played.Player.Press("Click to open", 8));
        var place = played.Player.FindButton("Click to open");
        for (var i = 0; i < 10 && played.Player.FindButton("Click to open") != null; i++)
            played.Player.Tap(place!.Value);
        // Whoever taps or strikes once more doesn't close it before the lid is off.
        played.Player.Tap(place!.Value);
        played.Player.Strike(Tormel.Engine.Input.Key.Escape);
        Assert.NotNull(played.Player.FindText("A gift for you!"));
        Assert.True(
            played.Player.WaitFor(() => played.Player.FindText("A gift for you!") == null, 1)
        );
        Assert.Single(Skins.Intersect(SkinService.GetUnlockedSkinsSave()));
        Assert.True(played.Player.Press("Continue"));
        Assert.True(
            played.Player.WaitFor(static () =>
                Tormel.Game.Base.Ui.Modals.ModalService.Instance.HasPopup<SkinTrackPopup>()
            )
        );
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void Who_leaves_the_gift_gets_on_all_the_same()
    {
        using var played = SmallLevel.At(14);
        played.Clear<GiftBoxPopup>();
        Assert.True(played.Player.Press("Leave it"));
        Assert.True(
            played.Player.WaitFor(static () =>
                Tormel.Game.Base.Ui.Modals.ModalService.Instance.HasPopup<SkinTrackPopup>()
            )
        );
        Assert.Empty(Skins.Intersect(SkinService.GetUnlockedSkinsSave()));
    }

    /// <summary>Without skins there are coins in it. They are owed as soon as the break is over.</summary>
    [Theory]
    [InlineData(0, false)] // The last block isn't saved yet either: all comes again.
    [InlineData(6, true)]
    public void A_power_cut_before_the_first_tap_loses_nothing_and_brings_no_second_gift(
        double seconds,
        bool isSaved
    )
    {
        using var played = SmallLevel.At(14);
        foreach (var skin in Skins)
            PlayedGame.World.GetEntityWithSkinId(skin)!.isSkinUnlocked = true;
        played.Clear<GiftBoxPopup>();
        Assert.True(played.Player.Press("Take the gift"));
        Assert.True(played.Player.WaitFor(() => played.Player.FindText("Click to open") != null));
        played.Player.Wait(seconds);
        played.Crash();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(isSaved, CurrencyService.GetGoldCurrencyBalance() is >= 30 and <= 60);
        Assert.Equal(isSaved ? 0 : 1, Boxes);
    }
}
