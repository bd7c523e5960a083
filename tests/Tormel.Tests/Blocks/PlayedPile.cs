/*
 * Runs the whole game without a window for tests that need particular blocks. The constructor
 * starts the game on an empty store, waits for its first level, and lets Build replace that
 * level's blocks with the test's own. From then on tests click blocks, step the game and measure
 * game time through this class. Game time passes only through steps, so nothing happens between
 * two calls. Errors the game reports are gathered and fail the test on Dispose, so a pile belongs
 * in a using statement.
 */
using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Blocks.Levels.Building;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Main;
using Tormel.Scenes;
using Tormel.Tests.Services.Audio;
using Xunit;

namespace Tormel.Tests.Blocks;

/// <summary>The whole game on a level of the test's own blocks, ready to be tapped.</summary>
sealed class PlayedPile : IDisposable
{
    /// <summary>
    /// The game hands its errors over here instead of throwing them, so they stay unseen until
    /// Dispose looks.
    /// </summary>
    readonly List<Exception> errors = [];
    readonly TormelGame game;

    public RecordedSound Sound { get; } = new();
    public Player Player { get; }
    public GameEntity[] Blocks { get; private set; } = [];

    public static GameContext World => Contexts.sharedInstance.game;

    public Host Host => game.Host;

    public PlayedPile(params BlockData[] blocks)
        : this(blocks, 0) { }

    public PlayedPile(BlockData[] blocks, int completedLevels)
    {
        var store = new MemoryStore();
        PlayedGame.SetWon(store, completedLevels);
        game = TormelGame.Start(
            new()
            {
                Store = store,
                ContentFolder = GameHost.PlayedContent,
                Sound = Sound,
                OnError = errors.Add,
            }
        );
        Player = new Player(game);
        Assert.True(Player.WaitForLevel());
        Build(blocks);
    }

    /// <summary>Puts other blocks in the place of the level's.</summary>
    public void Build(params BlockData[] blocks)
    {
        // The old level has to be gone before the new one is made, and the step between the two
        // lets the game act on the clean-up.
        LevelService.CleanUp();
        Step();
        BlockFactory.CreateLevel(Contexts.sharedInstance, blocks);
        World.isCameraReset = true;
        // The group has no order to rely on. Sorting by position makes Blocks[i] the entity of the
        // i-th block passed in, which needs each block to have a position of its own.
        Blocks = World
            .GetGroup(BlockService.BlockMatcher)
            .GetEntities()
            .OrderBy(block =>
                Array.FindIndex(blocks, b => b.Position == block.orientation.Position)
            )
            .ToArray();
        Step();
        Assert.True(Player.WaitForLevel());
        Player.Wait(0.5);
    }

    public static BlockView View(GameEntity block) => (BlockView)block.view.Value;

    public void Step(int steps = 1)
    {
        for (; steps > 0; steps--)
            game.Step();
    }

    /// <summary>Seconds until something happens, in whole steps; fails when it never does.</summary>
    public double TimeUntil(Func<bool> happens)
    {
        // The wait gives up at 10. The result can be late by up to a step, so callers have to
        // allow for that.
        var start = Host.Clock.Time;
        Assert.True(Player.WaitFor(happens, 10));
        return Host.Clock.Time - start;
    }

    public Vector2 PlaceOf(GameEntity block)
    {
        // A covered block has no point to tap. Failing here names the reason, where a click into
        // nothing would only confuse a later check.
        var place = BlockSight.PointOn(block);
        Assert.True(place != null, "the block can't be seen");
        return place.Value;
    }

    /// <summary>Presses and lets go. The click has been acted on.</summary>
    public void Click(GameEntity block)
    {
        var place = PlaceOf(block);
        // Press and release get a step each, so the game sees the button down before it comes up.
        Host.Pointer.Press(place);
        Step();
        Host.Pointer.Release(place);
        Step();
    }

    public void Dispose()
    {
        // The game is closed first, so that errors during closing count too.
        game.Dispose();
        Assert.Empty(errors);
    }
}
