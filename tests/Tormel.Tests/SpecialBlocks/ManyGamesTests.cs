/*
 * Plays many levels to the end by clicking free blocks, to show that special blocks, tools and all
 * the rules together never leave a level stuck or a block unseen. Both tests start a level, let
 * Play clear it down to one block that can leave, and let Win finish it. Play makes one move a
 * round, by click or by tool, steps the game, gets past popups and checks that each block can be
 * seen. Failures name the level, and the seed where there is one, so that a run can be found
 * again.
 */
using Tormel.Engine.Maths;
using Tormel.Game;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Roles;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.SpecialBlocks.PowerUps;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.SpecialBlocks;

/// <summary>
/// Levels with special blocks, played by clicks without a window. Each run takes a few of them;
/// `TORMEL_GAMES=1000` in the environment plays as many.
/// </summary>
public class ManyGamesTests
{
    const int AllWon = 299;
    const int FirstWithMoves = 20;

    static readonly PowerupType[] tools =
    [
        PowerupType.BombV2,
        PowerupType.DrillV2,
        PowerupType.Missile,
        PowerupType.Highlight,
        PowerupType.Bomb,
    ];

    /// <summary>
    /// An unset variable, or one that isn't a number, gives 24.
    /// </summary>
    static int Games =>
        int.TryParse(Environment.GetEnvironmentVariable("TORMEL_GAMES"), out var games)
            ? games
            : 24;

    /// <summary>Levels counted from 0 that have ice, slime, locks, turning or sleeping blocks, or a cage.</summary>
    static int[] SpecialLevels =>
        [
            .. Enumerable
                .Range(0, AllWon)
                .Where(static level =>
                    Configs.IceBlocks.IceBlocksCountInLevels.ContainsKey(level + 1)
                    || Configs.SlimeBlocks.SlimeBlocksCountInLevels.ContainsKey(level + 1)
                    || Configs.RotateBlocks.LevelConfiguration[0].ContainsKey(level + 1)
                    || Configs.TormelKeyLock.LevelData.Any(data => data.Level == level + 1)
                    || Configs.ColorReactionBlocks.ColorReactionLevelData.Any(data =>
                        data.Level == level + 1
                    )
                    || Configs.TrappedCharacters.InitialLevel is var first
                        && level + 1 >= first
                        && (level + 1 - first) % 30 == 0
                ),
        ];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Levels_with_special_blocks_are_won_with_and_without_tools(bool withTools)
    {
        using var game = new PlayedGame(PlayedGame.At(AllWon));
        game.Player.WaitForQuietLevel();
        // Read once, as each read goes through all the levels again. The settings count levels
        // from 1 and this list from 0, and cages come every 30 levels: with the first at 10, they
        // are at 10, 40 and 70, listed as 9, 39 and 69.
        var levels = SpecialLevels;
        var random = new Random(5);
        for (var i = 0; i < Games; i++)
        {
            // With fewer games than levels a random one is drawn, which may repeat; otherwise they
            // are taken in turn, so that each is played at least once.
            var level =
                Games < levels.Length ? random.GetItems(levels, 1)[0] : levels[i % levels.Length];
            // The seed is the number of the game, which the failure text repeats.
            RandomService.CreateRandomServices(i);
            PlayedGame.World.ReplaceCompletedLevels(AllWon);
            ForgetFriends(game);
            LevelService.StartLevel(level);
            Assert.True(game.Player.WaitForLevel());
            game.Player.Wait(0.5);
            game.Player.WaitForLevel();
            // A level that comes again must not go on where it was left.
            Assert.Equal(PlayedGame.World.levelTotalBlockCount.Value, PlayedGame.Left);
            Play(game, withTools ? random : null, $"level {level + 1}, seed {i}");
            Win(game, $"level {level + 1}, seed {i}");
        }
        Assert.Empty(game.Errors);
    }

    /// <summary>More than players ever meet: all rules at once, on each level from the first with moves on.</summary>
    [Fact]
    public void Levels_with_every_rule_are_won()
    {
        using var game = new PlayedGame(PlayedGame.At(AllWon));
        game.Player.WaitForQuietLevel();
        // With 24 games, 280 / 24 * 4 = 44, which plays levels 20, 64, 108 and so on up to 284.
        // With 1000 the division gives 0, and the least step of 1 plays them all.
        var step = Math.Max(1, (AllWon + 1 - FirstWithMoves) / Games * 4);
        for (var level = FirstWithMoves; level <= AllWon; level += step)
        {
            PlayedGame.World.ReplaceCompletedLevels(AllWon);
            ForgetFriends(game);
            LevelService.StartLevel(level);
            Assert.True(game.Player.WaitForLevel());
            EveryRule.PutOnLevel(game.Player);
            Play(game, null, $"level {level + 1}");
            Win(game, $"level {level + 1}");
        }
        Assert.Empty(game.Errors);
    }

    static void Win(PlayedGame game, string where)
    {
        // A limit of 400 rounds turns a level that can't be won into a failure instead of an
        // endless loop.
        for (var taps = 0; !PlayedGame.World.isLevelComplete && taps < 400; taps++)
        {
            PlayedGame.ClickFreeBlock();
            game.Step(3);
            if (ModalService.Instance.HasAnyModalUi)
                game.Player.GoOn();
        }
        Assert.True(PlayedGame.World.isLevelComplete, $"{where}: not won");
    }

    /// <summary>So that there is somebody for the next cage.</summary>
    static void ForgetFriends(PlayedGame game)
    {
        // Without the level of the last freed friend and the marks of those unlocked, the
        // characters count as not yet met.
        game.Game.Host.Store.SetInt("LastFreedCharacterLevel", 0);
        foreach (var friend in Configs.TrappedCharacters.CharacterList)
            game.Game.Host.Store.Delete($"TrappedCharacterUnlocked_{friend.Id}");
    }

    /// <summary>Until one block is left that can leave, so that the next level can begin at once.</summary>
    static void Play(PlayedGame game, Random? random, string where)
    {
        for (
            var inVain = 0;
            PlayedGame.Left > 1 || !BlockService.BlockGroup.All(BlockService.IsWorthATap);

        )
        {
            var left = PlayedGame.Left;
            if (left == 0)
                return;
            // Without a random source the comparison is with null and so false, and the round is a
            // plain click; with one, about one round in twelve uses a tool.
            if (random?.Next(12) == 0)
                UseTool(game, random);
            else
                PlayedGame.ClickFreeBlock();
            game.Step(3);
            if (ModalService.Instance.HasAnyModalUi)
                game.Player.GoOn();
            AssertSeen(where);
            // Counts only rounds in a row that removed nothing, so a slow level isn't taken for a
            // stuck one.
            inVain = PlayedGame.Left < left ? 0 : inVain + 1;
            Assert.True(inVain < 400, $"{where}: stuck with {left} blocks");
        }
    }

    static void UseTool(PlayedGame game, Random random)
    {
        var plain = BlockService.BlockGroup.Where(BlockRoles.IsPlain).ToArray();
        // Tools need enough plain blocks to choose from, and a second one must not be taken while
        // the first still waits to be placed.
        if (plain.Length < 8 || PlayedGame.World.hasPlaceablePowerUpRequest)
            return;
        var tool = tools[random.Next(tools.Length)];
        // One is added just before it is taken, so the stock never runs out however many rounds
        // are played.
        PowerupService.AddPowerUps(tool, 1);
        PowerupService.Take(tool);
        // The bomb is thrown by a tap on the screen and the highlight needs no target; the others
        // act on a plain block that is clicked.
        if (tool == PowerupType.Bomb)
            Throw(game);
        else if (tool != PowerupType.Highlight)
            plain[random.Next(plain.Length)].isClickedBlock = true;
    }

    /// <summary>It hangs before the pile until it is pressed, and is still in the air when the game goes on.</summary>
    static void Throw(PlayedGame game)
    {
        // The bomb's entity and view are there only after the game has moved on a little.
        game.Step(2);
        var bomb = PlayedGame.World.GetGroup(GameMatcher.BlockBomb).First();
        // A tap is given in screen coordinates, so the bomb's place in the scene goes through the
        // camera first.
        var place = game.Game.Host.Scene.MainCamera!.WorldToScreen(bomb.view.Value.Node.Position);
        game.Player.Tap(new(place.X, place.Y));
    }

    static void AssertSeen(string where)
    {
        foreach (var block in BlockService.BlockGroup)
            Assert.True(
                block is { hasView: true, view.Value: BlockView { Node.ActiveInHierarchy: true } },
                $"{where}: a block in play can't be seen"
            );
    }
}
