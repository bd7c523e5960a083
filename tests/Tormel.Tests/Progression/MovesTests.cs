using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Modes.Offers;
using Tormel.Game.Features.Progression.Moves;
using Tormel.Game.Features.SpecialBlocks.GoldenBlocks;
using Xunit;

namespace Tormel.Tests.Progression;

/// <summary>The move limit of the main track.</summary>
public sealed class MovesTests
{
    static GameContext World => PlayedGame.World;

    static int Moves => World.challengeRemainingMoves.Value;

    [Theory]
    [InlineData(10, 40, 80)]
    [InlineData(70, 40, 56)]
    [InlineData(140, 40, 50)]
    [InlineData(140, 10, 12)] // 12.5
    [InlineData(140, 6, 8)] // 7.5
    public void Moves_are_a_share_of_the_blocks(int level, int blocks, int moves)
    {
        using var host = GameHost.Start(content: GameHost.PlayedContent);
        Assert.Equal(moves, MovesOnTheMainTrackService.CalculateMoves(level, blocks));
    }

    [Fact]
    public void A_block_that_leaves_uses_one_move_and_a_blocked_one_two()
    {
        using var played = new PlayedGame(PlayedGame.At(20));
        Assert.True(played.Player.WaitForLevel());
        var moves = Moves;
        PlayedGame.ClickFreeBlock();
        played.Step(3);
        Assert.Equal(moves - 1, Moves);
        World
            .GetGroup(BlockService.BlockMatcher)
            .First(static block =>
                BlockService.GetMaximumMoveDistance(
                    block,
                    BlockService.GetWorldMoveDirection(block)
                ) == 0
            )
            .isClickedBlock = true;
        played.Step(3);
        Assert.Equal(moves - 3, Moves);
        Assert.Equal(2, MovesSaves.UsedOnLevel[20]);
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(moves - 3, Moves);
    }

    [Theory]
    [InlineData(19, false)]
    [InlineData(20, true)]
    public void A_level_is_lost_without_moves_from_level_21_on(int completed, bool isLost)
    {
        using var played = new PlayedGame(PlayedGame.At(completed));
        Assert.True(played.Player.WaitForLevel());
        World.ReplaceChallengeRemainingMoves(1);
        PlayedGame.ClickFreeBlock();
        played.Step(4);
        Assert.Equal(isLost, World.isLevelFailed);
    }

    [Fact]
    public void The_last_move_may_clear_the_level()
    {
        using var played = new PlayedGame(PlayedGame.At(21));
        Assert.True(played.Player.WaitForLevel());
        played.ClearUntil(1);
        World.ReplaceChallengeRemainingMoves(1);
        PlayedGame.ClickFreeBlock();
        played.Step(10);
        Assert.True(World.isLevelComplete);
        Assert.False(World.isLevelFailed);
    }

    [Fact]
    public void Gold_that_is_left_needs_no_move()
    {
        using var played = SmallLevel.At(26);
        var gold = BlockService.BlockGroup.First();
        GoldenBlockService.SpawnGoldenBlock(gold);
        World.ReplaceChallengeRemainingMoves(2);
        played.ClearUntil(1);
        played.Player.Wait(1);
        Assert.Equal(0, Moves);
        Assert.False(World.isLevelFailed);
        gold.isClickedBlock = true;
        Assert.True(played.Player.Press("Collect", 10));
        Assert.True(played.Player.WaitFor(static () => World.isLevelComplete));
    }

    [Fact]
    public void The_door_to_a_mode_that_is_left_needs_no_move()
    {
        using var played = SmallLevel.At(200);
        played.Player.WaitForQuietLevel();
        new GameModeBlocksCheats().SpawnGameModeBlock();
        var door = BlockService.BlockGroup.Single(static block => block.isGameModeBlock);
        World.ReplaceChallengeRemainingMoves(2);
        foreach (var block in BlockService.BlockGroup.GetEntities())
            block.isClickedBlock = block != door;
        played.Player.Wait(1);
        Assert.Equal((1, 0), (PlayedGame.Left, Moves));
        Assert.False(World.isLevelFailed);
        Assert.True(played.Player.WaitFor(static () => World.isLevelComplete, 30));
    }

    [Fact]
    public void A_break_brings_more_moves_and_the_level_goes_on_also_after_the_game_was_closed()
    {
        using var played = new PlayedGame(PlayedGame.At(26));
        Assert.True(played.Player.WaitForLevel());
        played.ClearUntil(20);
        World.ReplaceChallengeRemainingMoves(1);
        PlayedGame.ClickFreeBlock();
        Assert.True(
            played.Player.WaitFor(() => ModalService.Instance.HasPopup<LevelFailWithMovesPopup>())
        );
        Assert.True(played.Player.Press("+10 moves"));
        Assert.True(played.Player.WaitFor(() => !ModalService.Instance.HasAnyModalUi));
        Assert.False(World.isLevelFailed);
        Assert.Equal((19, 10), (PlayedGame.Left, Moves));
        Assert.Equal(1, MovesSaves.ExtraOnLevel[26]);
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal((19, 10), (PlayedGame.Left, Moves));
    }

    /// <summary>Comfort that isn't true is none.</summary>
    [Theory]
    [InlineData(40, true)]
    [InlineData(5, false)]
    public void Only_who_has_cleared_nearly_all_was_close(int left, bool isPlain)
    {
        using var played = new PlayedGame(PlayedGame.At(26));
        Assert.True(played.Player.WaitForLevel());
        played.ClearUntil(left);
        // What was cleared yesterday counts too.
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        World.ReplaceChallengeRemainingMoves(0);
        Assert.True(
            played.Player.WaitFor(() => ModalService.Instance.HasPopup<LevelFailWithMovesPopup>())
        );
        Assert.NotNull(played.Player.FindText("No moves left"));
        var advice = played.Player.FindText("Take a breath and try another way.");
        Assert.Equal(isPlain, advice != null);
    }

    [Fact]
    public void A_level_whose_last_block_left_after_the_loss_is_won_when_it_goes_on()
    {
        using var played = SmallLevel.At(26);
        World.isLevelFailed = true;
        played.Player.Wait(1);
        foreach (var block in World.GetGroup(BlockService.BlockMatcher).GetEntities())
            block.isMovedOut = true;
        Assert.True(played.Player.Press("+10 moves"));
        Assert.True(played.Player.WaitFor(static () => World.isLevelComplete));
    }

    [Fact]
    public void A_lost_level_begins_anew_with_all_its_blocks_and_moves()
    {
        using var played = new PlayedGame(PlayedGame.At(25));
        Assert.True(played.Player.WaitForLevel());
        var (blocks, moves) = (PlayedGame.Left, Moves);
        played.ClearUntil(20);
        World.ReplaceChallengeRemainingMoves(0);
        Assert.True(played.Player.Press("Try again", 10));
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal((blocks, moves), (PlayedGame.Left, Moves));
        var data = World.currentLevelMetaData.Data;
        Assert.Equal((1, 1), (data.Fails, data.Retries));
        Assert.Equal(25, LevelService.CompletedLevels);
    }

    [Fact]
    public void The_limit_is_explained_once()
    {
        var store = PlayedGame.At(20);
        store.Delete(MovesSaves.TutorialShown.Key);
        using var played = new PlayedGame(store);
        Assert.True(played.Player.Press("Got it", 10));
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        played.Player.Wait(1);
        Assert.False(ModalService.Instance.HasAnyModalUi);
    }
}
