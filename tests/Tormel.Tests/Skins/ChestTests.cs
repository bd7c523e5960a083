using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Chests;
using Xunit;

namespace Tormel.Tests.Skins;

/// <summary>Chests at the end of a level, for a game that has them.</summary>
public sealed class ChestTests
{
    static GameContext World => PlayedGame.World;

    [Theory]
    [InlineData(18, false, false)]
    [InlineData(19, true, true)]
    [InlineData(20, false, false)]
    [InlineData(29, true, true)]
    // All chest skins are won: chests go on, with coins.
    [InlineData(29, false, true)]
    public void They_come_every_few_levels(int completed, bool hasSkin, bool isReady)
    {
        using var played = new PlayedGame(PlayedGame.At(completed));
        Assert.True(played.Player.WaitForLevel());
        PutIntoChests("Ghost", isLocked: hasSkin || !isReady);
        var feature = new ChestsFeature(Contexts.sharedInstance);
        feature.ActivateReactiveSystems();
        World.isLevelComplete = true;
        feature.Execute();
        Assert.Equal(isReady, World.isChestReady);
    }

    [Fact]
    public void The_first_chest_is_free_and_one_of_them_holds_the_skin()
    {
        using var played = new PlayedGame(PlayedGame.At(10));
        played.Player.WaitForQuietLevel();
        PutIntoChests("Ghost", isLocked: true);
        World.Open<ChestsPopupView>();
        played.Player.Wait(2);
        Assert.False(played.Player.Press("Continue", 0.3));
        var before = CurrencyService.GetGoldCurrencyBalance();
        (bool Skin, int Coins) Won() =>
            (
                World.GetEntityWithSkinId("Ghost")!.isSkinUnlocked,
                CurrencyService.GetGoldCurrencyBalance() - before
            );
        played.Player.Tap(new(274, 860));
        played.Player.Wait(0.5);
        var first = Won();
        Assert.True(first is (true, 0) or (false, >= 50 and < 100), $"{first}");
        foreach (var x in new[] { 274f, 540, 806 })
        {
            played.Player.Tap(new(x, 860));
            played.Player.Wait(0.5);
        }
        Assert.Equal(first, Won());
        Assert.True(played.Player.Press("Continue"));
        played.Player.Wait(1);
        Assert.True(
            ModalService.Instance.HasPopup<Tormel.Game.Features.MainTrack.Ending.LevelCompletePopup>()
        );
        Assert.Empty(played.Errors);
    }

    static void PutIntoChests(string id, bool isLocked)
    {
        var skin = World.GetEntityWithSkinId(id)!;
        skin.ReplaceSkinUnlockType(SkinUnlockType.Chest);
        skin.isSkinUnlocked = !isLocked;
    }
}
