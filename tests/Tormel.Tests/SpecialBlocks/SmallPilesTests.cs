using System.Text.Json.Nodes;
using Tormel.Engine.Maths;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Levels.Building;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.SpecialBlocks.PowerUps;
using Tormel.Game.Features.SpecialBlocks.TrappedCharacters;
using Tormel.Tests.Progression;
using Xunit;

namespace Tormel.Tests.SpecialBlocks;

/// <summary>Each rule on a pile that is just large enough for it.</summary>
public sealed class SmallPilesTests
{
    const int Right = 0;
    const int Left = 1;
    const int Up = 2;
    const int Down = 3;
    const int Away = 4;
    const int Near = 5;

    static GameContext World => PlayedGame.World;

    static BlockData Data(int x, int y, int z, int way) => LevelText.SmallBlock(new(x, y, z), way);

    static GameEntity Block(int x, int y, int z) => BlockService.FindInPlay(new(x, y, z))!;

    static void Tap(PlayedGame game, GameEntity block)
    {
        block.isClickedBlock = true;
        game.Step(3);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_key_opens_its_lock_when_it_leaves_and_not_when_it_bumps(bool withDrill)
    {
        using var content = GameHost.CopyTuning();
        content.Tune("tormel-key-lock", static tuning => tuning["LevelData"] = JsonNode.Parse(
                """
                [{"Level": 44, "Positions": {
                  "KeyPosition": [2, 1, 1],
                  "LockPosition": [0, 1, 0],
                  "LockedPositions": [[1, 1, 0], [0, 2, 0], [0, 1, 1]]
                }}]
                """
            ));
        using var game = SmallLevel.Of(
            43,
            [
                Data(2, 1, 1, Right),
                Data(3, 1, 1, Up),
                Data(1, 1, 1, Right),
                Data(0, 1, 0, Near),
                Data(1, 1, 0, Near),
                Data(0, 2, 0, Near),
                Data(0, 1, 1, Away),
            ],
            content: content.Path
        );
        game.Player.WaitForQuietLevel();
        var (key, inTheWay) = (Block(2, 1, 1), Block(3, 1, 1));
        GameEntity[] locked = [Block(0, 1, 0), Block(1, 1, 0), Block(0, 2, 0), Block(0, 1, 1)];
        var moves = World.challengeRemainingMoves.Value;
        Tap(game, key);
        Assert.True(World.challengeRemainingMoves.Value < moves - 1);
        Assert.All(locked, static block => Assert.True(block.isMovingBlocked));

        if (withDrill)
        {
            PowerupService.Take(PowerupType.DrillV2);
            Block(1, 1, 1).isClickedBlock = true;
        }
        else
        {
            Tap(game, inTheWay);
            key.isClickedBlock = true;
        }
        Assert.True(game.Player.WaitFor(() => key.isMovedOut));
        Assert.All(locked, static block => Assert.False(block.isMovingBlocked));
        game.Player.Wait(1.9);
        Assert.All(locked, static block => Assert.NotEmpty(Marks(block)));
        game.Player.Wait(0.2);
        Assert.All(locked, static block => Assert.Empty(Marks(block)));
        Assert.Empty(game.Errors);
    }

    static void Move(GameEntity block, int x) =>
        block.ReplaceOrientation(new(x, 0, 0), block.orientation.Rotation);

    /// <summary>What hangs on the block.</summary>
    static IEnumerable<string> Marks(GameEntity block) =>
        block
            .view.Value.Node.Children.Select(static part => part.Name)
            .Where(static name => name.Contains("Lock", StringComparison.Ordinal));

    [Fact]
    public void The_drill_goes_on_over_gaps_and_ends_after_thirty_cells()
    {
        using var game = SmallLevel.Of(
            129,
            [
                Data(0, 0, 0, Right),
                Data(1, 0, 0, Up),
                Data(3, 0, 0, Up),
                Data(5, 0, 0, Up),
                Data(6, 0, 0, Up),
            ]
        );
        game.Player.WaitForQuietLevel();
        // No level is as wide as that.
        Move(Block(5, 0, 0), 30);
        Move(Block(6, 0, 0), 31);
        PowerupService.Take(PowerupType.DrillV2);
        Block(0, 0, 0).isClickedBlock = true;
        game.Step(2);
        for (var gone = 0; gone < 4; gone++)
        {
            game.Player.Wait(gone == 0 ? 1.1 : 0.2);
            Assert.Equal(5 - gone, PlayedGame.Left);
        }
        game.Player.Wait(3);
        Assert.Equal([Block(31, 0, 0)], BlockService.BlockGroup);
    }

    [Fact]
    public void One_tap_wakes_a_row_of_sleeping_blocks_and_the_others_sleep_on()
    {
        using var content = GameHost.CopyTuning();
        content.Tune("color-reaction-blocks", static tuning => tuning["ColorReactionLevelData"] =
                JsonNode.Parse(
                    """
                    [{"Level": 56, "ColorReactionBlockPositions": [[4, 1, 1], [4, 0, 1], [4, 0, 2], [5, 0, 2]]}]
                    """
                ));
        using var game = SmallLevel.Of(
            55,
            [
                Data(4, 2, 1, Down),
                Data(4, 1, 1, Down),
                Data(4, 0, 1, Left),
                Data(4, 0, 2, Left),
                Data(5, 0, 2, Right),
                Data(4, 2, 2, Down),
                Data(5, 2, 2, Down),
            ],
            content: content.Path
        );
        game.Player.WaitForQuietLevel();
        var (first, second) = (Block(4, 1, 1), Block(4, 0, 1));
        Assert.Equal(4, World.GetGroup(GameMatcher.ColorReactionBlock).Count);
        Block(4, 2, 1).isClickedBlock = true;
        Assert.True(game.Player.WaitFor(() => !first.isColorReactionBlock));
        Assert.True(second.isColorReactionBlock);
        Assert.True(game.Player.WaitFor(() => !second.isColorReactionBlock));
        game.Player.Wait(1);
        Assert.Equal(7, PlayedGame.Left);
        Assert.True(BlockService.CanLeave(second));

        // A loss forgets what was saved, until the player goes on.
        World.ReplaceChallengeRemainingMoves(0);
        Assert.True(game.Player.Press("+10 moves", 10));
        Assert.True(game.Player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi));
        game.Restart();
        game.Player.WaitForLevel();
        Assert.Equal(
            [new(4, 0, 2), new(5, 0, 2)],
            World
                .GetGroup(GameMatcher.ColorReactionBlock)
                .Select(static block => (Vector3Int)block.orientation.Position)
                .OrderBy(static cell => cell.X)
        );
        Assert.True(game.Player.ClearLevel());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Slime_counts_down_with_each_block_that_leaves()
    {
        using var content = GameHost.CopyTuning();
        content.Tune("slime-blocks", static tuning =>
        {
            tuning["SlimeBlocksCountInLevels"] = new JsonObject { ["77"] = 2 };
            tuning["MinMovesToRemoveSlime"] = 3;
            tuning["MaxMovesToRemoveSlimePercent"] = 80;
            tuning["MaxMovesToRemoveSlimeCap"] = 6;
        });
        using var game = new PlayedGame(PlayedGame.At(76), content: content.Path);
        game.Player.WaitForQuietLevel();
        BlockData[] free = [.. Enumerable.Range(0, 10).Select(static x => Data(x, 0, 0, Up))];
        var drawn = new HashSet<int>();
        for (var seed = 0; seed < 200; seed++)
        {
            RandomService.CreateRandomServices(seed);
            LevelService.EndAttempt(AttemptEnd.BegunAnew);
            LevelService.Begin(LevelService.MainTrack, 76, _ =>
                BlockFactory.CreateLevel(Contexts.sharedInstance, free)
            );
            game.Step(3);
            Assert.True(game.Player.WaitForLevel());
            game.Step(2);
            var numbers = Numbers();
            Assert.Equal(2, numbers.Length);
            drawn.UnionWith(numbers);
            for (var gone = 1; PlayedGame.Left > 1; gone++)
            {
                var left = PlayedGame.Left;
                PlayedGame.ClickFreeBlock();
                game.Step(2);
                Assert.Equal(left - 1, PlayedGame.Left);
                Assert.Equal(
                    numbers.Select(number => number - gone).Where(static number => number > 0),
                    Numbers()
                );
            }
        }
        Assert.Equal([3, 4, 5, 6], drawn.Order());
        Assert.Empty(game.Errors);
    }

    static int[] Numbers() =>
        [
            .. World
                .GetGroup(GameMatcher.SlimeBlock)
                .Where(static slime => !slime.isDestroyed)
                .OrderBy(static slime => slime.creationIndex)
                .Select(static slime => slime.slimeBlockRemainingMoves.Value),
        ];

    [Fact]
    public void Cages_come_on_their_levels_until_somebody_was_freed_there()
    {
        using var game = new PlayedGame(
            PlayedGame.At(4),
            """{"TrappedCharacters_InitialLevel":5,"TrappedCharacters_InitialRepeatLevel":10,"TrappedCharacters_RepeatLevelInterval":4}"""
        );
        game.Player.WaitForQuietLevel();
        var cage = Cage!;
        while (!cage.isTrappedCharacterFreed)
        {
            Assert.NotEmpty(BlockService.GetNeighboursOfBlock(cage));
            PlayedGame.ClickFreeBlock();
            game.Step(2);
        }
        Assert.Empty(BlockService.GetNeighboursOfBlock(cage));
        Assert.True(
            TrappedCharactersService.IsCharacterUnlocked(cage.trappedCharacterData.Value!.Id)
        );
        game.Player.Wait(1.9);
        Assert.False(cage.isMovedOut);
        game.Player.Wait(0.2);
        Assert.True(cage.isMovedOut);

        foreach (var (level, hasCage) in new[] { (5, false), (6, false), (10, true), (14, true) })
        {
            LevelService.StartLevel(level - 1);
            game.Step(3);
            game.Player.WaitForQuietLevel();
            Assert.True(hasCage == (Cage != null), $"level {level}");
        }
        Assert.Empty(game.Errors);
    }

    static GameEntity? Cage =>
        World
            .GetGroup(GameMatcher.TrappedCharacter)
            .FirstOrDefault(static cage => !cage.isMovedOut);

    [Fact]
    public void A_cage_that_belongs_to_the_layout_holds_somebody_too()
    {
        using var game = SmallLevel.Of(
            30,
            [
                new(new(0, 0, 0), BlockType.TrappedCharacterBlock1x1),
                Data(1, 0, 0, Right),
                Data(0, 1, 0, Up),
            ]
        );
        Assert.NotNull(Cage!.trappedCharacterData.Value);
        game.ClearUntil(2);
        // The last move frees him, and no other is needed.
        World.ReplaceChallengeRemainingMoves(1);
        game.ClearUntil(1);
        game.Step(5);
        Assert.False(World.isLevelFailed);
        Assert.True(Cage!.isTrappedCharacterFreed);
        // Closed while the friend still cheers.
        game.Restart();
        Assert.True(game.Player.WaitForLevel());
        Assert.Equal(31, LevelService.CompletedLevels);
        Assert.Equal(1, TrappedCharactersService.GetUnlockedCharactersCount());
        Assert.Empty(game.Errors);
    }
}
