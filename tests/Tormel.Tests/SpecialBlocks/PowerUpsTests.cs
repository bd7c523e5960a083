using System.Numerics;
using Tormel.Engine.Input;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Roles;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Modes;
using Tormel.Game.Features.SpecialBlocks.GoldenBlocks;
using Tormel.Game.Features.SpecialBlocks.PowerUps;
using Tormel.Tests.Progression;
using Tormel.Tests.Services.Audio;
using Xunit;

namespace Tormel.Tests.SpecialBlocks;

public class PowerUpsTests
{
    /// <summary>A level far enough to have all tools, without a special rule.</summary>
    const int LaterLevel = 129;

    static GameEntity[] Plain => [.. BlockService.BlockGroup.Where(BlockRoles.IsPlain)];

    /// <summary>A block and all that stand where it points to.</summary>
    static GameEntity[] LineOf(GameEntity block) =>
        [
            .. Enumerable
                .Range(0, 31)
                .Select(step =>
                    BlockService.FindInPlay(
                        block.orientation.Position
                            + BlockService.GetWorldMoveDirection(block) * step
                    )
                )
                .OfType<GameEntity>(),
        ];

    static PlayedGame Begin(int won = LaterLevel)
    {
        var game = new PlayedGame(PlayedGame.At(won));
        game.Player.WaitForQuietLevel();
        return game;
    }

    [Fact]
    public void A_placed_bomb_clears_what_is_near_but_neither_gold_nor_a_lock_nor_a_frozen_block()
    {
        using var game = Begin(31);
        var ice = PlayedGame.World.GetGroup(GameMatcher.IceBlock).First();
        var frozen = ice.iceBlock.LinkedBlock;
        var target = BlockService.GetNeighboursOfBlock(frozen).First(BlockRoles.IsPlain);
        var place = target.orientation.Position;
        var near = BlockService
            .BlockGroup.Where(block => Vector3.Distance(block.orientation.Position, place) <= 1.5f)
            .ToArray();
        var others = near.Where(block => block != target && BlockRoles.IsPlain(block)).ToArray();
        var (golden, locked) = (others[0], others[1]);
        golden.isGoldenBlock = locked.isLockedBlock = true;

        PowerupService.Take(PowerupType.BombV2);
        target.isClickedBlock = true;
        game.Player.Wait(0.7);
        Assert.False(target.isMovedOut);
        game.Player.Wait(0.2);
        Assert.Equal(
            near.Except([golden, locked, frozen]),
            near.Where(static block => block.isMovedOut)
        );
        Assert.Equal(1, PowerupService.GetAmount(PowerupType.BombV2));
        game.Player.Wait(1);
        Assert.False(frozen.isMovingBlocked);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_drill_takes_out_one_block_of_its_line_after_the_other()
    {
        using var game = Begin();
        var target = Plain.MaxBy(static block => LineOf(block).Length)!;
        var blocks = LineOf(target);
        Assert.True(blocks.Length > 2);
        PowerupService.Take(PowerupType.DrillV2);
        target.isClickedBlock = true;
        var clock = game.Game.Host.Clock;
        var start = clock.Time;
        for (var gone = 0; gone < blocks.Length; gone++)
        {
            game.Player.WaitFor(() => clock.Time - start > 1.1 + 0.2 * gone);
            Assert.Equal(gone, blocks.Count(static block => block.isMovedOut));
        }
        game.Player.Wait(0.2);
        Assert.All(blocks, static block => Assert.True(block.isMovedOut));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Blocks_take_no_taps_until_the_last_missile_has_hit()
    {
        using var game = Begin();
        var left = PlayedGame.Left;
        Assert.True(BlockService.TryGetMostVisibleBlock(out var target));
        PowerupService.Take(PowerupType.Missile);
        target.isClickedBlock = true;
        game.Player.Wait(0.3);
        Assert.Equal(left - 1, PlayedGame.Left);
        Assert.False(game.Player.TapFreeBlock());
        game.Player.Wait(2);
        Assert.InRange(left - PlayedGame.Left, 2, 6);
        Assert.True(game.Player.TapFreeBlock());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_tool_in_hand_is_put_away_with_the_level_and_a_used_one_harms_no_other_level()
    {
        using var game = Begin();
        PowerupService.Take(PowerupType.BombV2);
        Plain[0].isClickedBlock = true;
        game.Step(2);
        PowerupService.Take(PowerupType.DrillV2);
        Tormel.Game.Blocks.Levels.Flow.LevelService.StartNextLevel();
        game.Player.WaitForQuietLevel();
        Assert.False(PlayedGame.World.hasPlaceablePowerUpRequest);
        Assert.Equal(PlayedGame.World.levelTotalBlockCount.Value, PlayedGame.Left);
        Assert.True(game.Player.TapFreeBlock());
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(PowerupType.Highlight, 6)]
    [InlineData(PowerupType.BombV2, 11)]
    [InlineData(PowerupType.DrillV2, 18)]
    [InlineData(PowerupType.Missile, 22)]
    public void The_level_that_brings_a_tool_shows_its_first_use(PowerupType type, int won)
    {
        using var game = Begin(won);
        game.Player.Wait(3);
        Assert.Equal(1, PowerupService.GetAmount(type));
        Assert.True(game.Player.ClearLevel());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_lamp_shows_the_golden_block_when_no_other_can_leave()
    {
        using var game = Begin(10);
        GoldenBlockService.SpawnGoldenBlock();
        foreach (var block in BlockService.BlockGroup.GetEntities())
            if (!block.isGoldenBlock)
                block.moveBlockers.Add(this);
        PowerupService.Take(PowerupType.Highlight);
        game.Player.Wait(1);
        var lit = PlayedGame
            .World.GetGroup(GameMatcher.View)
            .Single(static one => one is { hasAsset: true, asset.Value: "HighlightedBlockView" });
        Assert.True(lit.referenceBlock.LinkedBlock.isGoldenBlock);
    }

    [Fact]
    public void A_block_that_a_tool_doesnt_fit_shakes_its_head_and_the_tool_stays_in_hand()
    {
        using var game = Begin();
        var moves = PlayedGame.World.challengeRemainingMoves.Value;
        var large = BlockService.BlockGroup.First(static block =>
            block.blockVolume.Values.Count > 1
        );
        PowerupService.Take(PowerupType.BombV2);
        large.isClickedBlock = true;
        var node = large.view.Value.Node;
        var rest = node.LocalPosition;
        Assert.True(game.Player.WaitFor(() => node.LocalPosition != rest, 0.2));
        game.Player.Wait(1);
        Assert.Equal(rest, node.LocalPosition);
        Assert.True(PlayedGame.World.hasPlaceablePowerUpRequest);
        Assert.Equal(moves, PlayedGame.World.challengeRemainingMoves.Value);
    }

    [Fact]
    public void A_bomb_that_hangs_saves_no_moves()
    {
        using var game = Begin(147);
        var moves = PlayedGame.World.challengeRemainingMoves.Value;
        PowerupService.Take(PowerupType.Bomb);
        game.Player.Wait(1);
        PlayedGame.ClickFreeBlock();
        game.Step(3);
        Assert.Equal(moves - 1, PlayedGame.World.challengeRemainingMoves.Value);
    }

    [Fact]
    public void The_words_of_a_tool_outlast_those_of_the_bomb_before_it()
    {
        using var game = Begin(147);
        PowerupService.Take(PowerupType.Bomb);
        game.Player.Wait(4);
        PowerupService.Take(PowerupType.DrillV2);
        game.Player.Wait(4);
        Assert.Single(PlayedGame.World.GetGroup(GameMatcher.PowerUpHint));
    }

    [Theory]
    [InlineData(5, false)]
    [InlineData(150, true)]
    public void A_tool_costs_no_moves_though_the_game_ends_after_it(int steps, bool crashes)
    {
        using var game = Begin(147);
        var moves = PlayedGame.World.challengeRemainingMoves.Value;
        PowerupService.Take(PowerupType.DrillV2);
        BlockService.BlockGroup.First(BlockRoles.IsPlain).isClickedBlock = true;
        game.Step(steps);
        if (crashes)
            game.Crash();
        else
            game.Restart();
        Assert.True(game.Player.WaitForLevel());
        Assert.Equal(moves, PlayedGame.World.challengeRemainingMoves.Value);
    }

    /// <summary>It is paid. A level of which it would have cleared all is won, or has one block left for the return.</summary>
    [Theory]
    [InlineData(PowerupType.DrillV2, 12, false, 9)]
    [InlineData(PowerupType.Missile, 12, false, 9)]
    [InlineData(PowerupType.DrillV2, 3, false, 1)]
    [InlineData(PowerupType.DrillV2, 3, true, 0)]
    [InlineData(PowerupType.BombV2, 3, true, 0)]
    public void A_tool_does_its_work_though_the_player_leaves(
        PowerupType tool,
        int blocks,
        bool closes,
        int left
    )
    {
        using var game = SmallLevel.Of(
            147,
            [
                .. Enumerable
                    .Range(0, blocks)
                    .Select(static i => new BlockData(new(i / 3 * 9, 0, i % 3), BlockType.Fwd1X1)),
            ]
        );
        PowerupService.Take(tool);
        BlockService
            .BlockGroup.MinBy(static block => block.orientation.Position.X)!
            .isClickedBlock = true;
        game.Step(5);
        if (closes)
            game.Restart();
        else
            ModeStarts.All["endless"]();
        game.Player.Wait(1);
        if (!closes)
            LevelService.StartCurrentLevel();
        game.Player.WaitForQuietLevel();
        Assert.Equal(left == 0 ? 148 : 147, LevelService.CompletedLevels);
        if (left > 0)
            Assert.InRange(PlayedGame.Left, 1, left);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_bomb_that_takes_all_blocks_at_once_leaves_one_to_who_has_gone_elsewhere()
    {
        using var game = SmallLevel.At(147);
        PowerupService.Take(PowerupType.BombV2);
        BlockService.FindInPlay(new(1, 1, 0))!.isClickedBlock = true;
        game.Step(5);
        ModeStarts.All["endless"]();
        game.Player.Wait(1);
        LevelService.StartCurrentLevel();
        game.Player.WaitForQuietLevel();
        Assert.Equal((147, 1), (LevelService.CompletedLevels, PlayedGame.Left));
    }

    /// <summary>Saving waits for the tool, so its blocks are gone with it or there with it.</summary>
    [Theory]
    [InlineData(PowerupType.BombV2)]
    [InlineData(PowerupType.DrillV2)]
    [InlineData(PowerupType.Missile)]
    public void After_a_power_cut_no_tool_is_spent_for_blocks_that_are_back(PowerupType tool)
    {
        for (var steps = 1; steps < 260; steps += 16)
        {
            using var game = Begin(147);
            var (left, tools) = (PlayedGame.Left, PowerupService.GetAmount(tool));
            PowerupService.Take(tool);
            BlockService.BlockGroup.First(BlockRoles.IsPlain).isClickedBlock = true;
            game.Step(steps);
            game.Crash();
            Assert.True(game.Player.WaitForLevel());
            Assert.Equal(
                (steps, PowerupService.GetAmount(tool) < tools),
                (steps, PlayedGame.Left < left)
            );
        }
    }

    /// <summary>Else a press would begin a break without a word.</summary>
    [Fact]
    public void The_lamp_says_what_another_one_takes_also_after_a_restart()
    {
        using var game = Begin(12);
        PowerupService.RemovePowerUps(PowerupType.Highlight, 2);
        game.Player.Wait(0.1);
        Assert.NotNull(game.Player.FindText("+2"));

        game.Restart();
        game.Player.WaitForQuietLevel();

        Assert.NotNull(game.Player.FindText("+2"));
    }

    /// <summary>Nothing that leaves could melt the ice any more.</summary>
    [Fact]
    public void A_frozen_block_that_is_left_alone_thaws_though_the_game_was_closed_meanwhile()
    {
        using var content = GameHost.CopyTuning();
        content.Tune("ice-blocks", static ice => ice["IceBlocksCountInLevels"]!["148"] = 1);
        using var game = SmallLevel.Of(
            147,
            [.. Enumerable.Range(0, 3).Select(static x => LevelText.SmallBlock(new(x, 0, 0), 2))],
            content: content.Path
        );
        game.Player.WaitForQuietLevel();
        Assert.Single(PlayedGame.World.GetGroup(GameMatcher.IceBlock));
        PowerupService.Take(PowerupType.Missile);
        BlockService.BlockGroup.First(BlockRoles.IsPlain).isClickedBlock = true;
        game.Step(5);
        game.Restart();
        Assert.True(game.Player.WaitForLevel());
        game.Player.Wait(2);
        var last = Assert.Single(BlockService.BlockGroup);
        Assert.True(BlockService.CanLeave(last));
    }

    [Fact]
    public void A_tool_knocks_at_a_block_that_doesnt_suit_it_and_stays_in_the_hand_until_Escape()
    {
        var sound = new RecordedSound();
        using var game = new PlayedGame(PlayedGame.At(LaterLevel), sound: sound);
        game.Player.WaitForQuietLevel();
        var golden = Plain[0];
        GoldenBlockService.SpawnGoldenBlock(golden);
        game.Player.Wait(1);
        PowerupService.Take(PowerupType.DrillV2);
        sound.Played.Clear();
        golden.isClickedBlock = true;
        game.Step(2);
        Assert.Equal(["BlockBump"], sound.Played);
        Assert.True(PlayedGame.World.hasPlaceablePowerUpRequest);
        Assert.False(golden.isMovedOut);
        game.Player.Strike(Key.Escape);
        Assert.False(PlayedGame.World.hasPlaceablePowerUpRequest);
    }

    [Fact]
    public void A_bomb_that_is_tapped_flies_to_the_pile_and_explodes()
    {
        using var game = Begin(147);
        var (left, bombs) = (PlayedGame.Left, PowerupService.GetAmount(PowerupType.Bomb));
        PowerupService.Take(PowerupType.Bomb);
        game.Player.Wait(1);
        // Whoever leaves before the throw keeps it.
        LevelService.StartCurrentLevel();
        game.Step(2);
        game.Player.WaitForQuietLevel();
        Assert.Equal(bombs, PowerupService.GetAmount(PowerupType.Bomb));

        PowerupService.Take(PowerupType.Bomb);
        game.Player.Wait(1);
        var camera = game.Game.Host.Scene.MainCamera!;
        var bomb = PlayedGame.World.GetGroup(GameMatcher.BlockBomb).Single();
        var place = camera.WorldToScreen(bomb.view.Value.Node.Position);
        game.Player.Tap(new(place.X, place.Y));
        game.Player.Wait(1.5);
        Assert.True(PlayedGame.Left < left);
        Assert.Equal(bombs - 1, PowerupService.GetAmount(PowerupType.Bomb));
        Assert.False(PlayedGame.World.isHideGameUi);
        Assert.Empty(game.Errors);
    }
}
