using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Features.Progression.Lives;
using Tormel.Game.Features.SpecialBlocks.GoldenBlocks;
using Xunit;

namespace Tormel.Tests.Progression;

/// <summary>Lives instead of moves. They are off unless somebody switches them on.</summary>
public sealed class MainTrackLivesTests
{
    const string On =
        """{"LivesOnMainTrack_Enabled":true,"LivesOnMainTrack_MaxLives":3,"Tormel_MainMovesEnabled":false}""";

    static int Lives => LivesFeatureService.GetLives(LivesOnMainTrackService.LifeCategoryId);

    static void Bump(PlayedGame played)
    {
        PlayedGame.World.GetGroup(GameMatcher.BlockType).First().ReplaceInvalidMove(default);
        played.Step(3);
    }

    [Theory]
    [InlineData(100, 0)] // The last coin stays with the player.
    [InlineData(101, 3)]
    public void Three_bumps_lose_the_level_and_coins_buy_it_back(int coins, int lives)
    {
        using var played = SmallLevel.At(
            30,
            store => store.SetInt(WalletSaves.Coins.Key, coins),
            On
        );
        Assert.Equal(3, Lives);
        Bump(played);
        played.Restart();
        played.Player.WaitForQuietLevel();
        Assert.Equal(2, Lives);
        Bump(played);
        Bump(played);
        Assert.True(PlayedGame.World.isLevelFailed);
        Assert.True(
            played.Player.WaitFor(static () => ModalService.Instance.HasPopup<OutOfLivesPopup>())
        );
        Assert.True(played.Player.Press("+3"));
        played.Step(3);
        Assert.Equal((lives, lives == 0), (Lives, PlayedGame.World.isLevelFailed));
    }

    /// <summary>The block is gone with the power, so what was in it has to be there.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_heart_from_a_golden_block_is_there_after_a_power_cut(bool isPaid)
    {
        using var played = SmallLevel.At(
            30,
            remoteValues: On.Replace("}", ",\"LivesOnMainTrack_RewardLifeWithGoldenBlocks\":true}")
        );
        Bump(played);
        var block = PlayedGame.World.GetGroup(GameMatcher.BlockType).Last();
        GoldenBlockService.SpawnGoldenBlock(block);
        block.isClickedBlock = true;
        Assert.True(played.Player.WaitFor(static () => ModalService.Instance.HasAnyModalUi));
        if (isPaid)
            Assert.True(played.Player.WaitForLevel());
        Assert.Equal(isPaid ? 3 : 2, Lives);
        // Saving takes its time.
        played.Player.Wait(2);
        played.Crash();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(3, Lives);
    }
}
