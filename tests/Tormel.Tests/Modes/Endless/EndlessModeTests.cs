using System.Numerics;
using Tormel.Engine.Input;
using Tormel.Engine.Maths;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Panels;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Features.Modes.Endless;
using Tormel.Game.Features.Progression.Rank;
using Tormel.Game.Features.SpecialBlocks.GoldenBlocks;
using Tormel.Game.Main.Dock;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Modes.Endless;

public class EndlessModeTests
{
    static GameContext World => PlayedGame.World;

    static GameEntity[] Layer(int layer) =>
        [
            .. World
                .GetGroup(EndlessService.LayeredBlocksMatcher)
                .GetEntities()
                .Where(block => block.endlessLayer.Value == layer),
        ];

    /// <summary>Where every block is and where it goes.</summary>
    static HashSet<(int, Vector3Int, Vector3Int, BlockType)> Pile() =>
        [
            .. World
                .GetGroup(EndlessService.LayeredBlocksMatcher)
                .GetEntities()
                .Select(static block =>
                    (
                        block.endlessLayer.Value,
                        block.orientation.Position,
                        BlockService.GetWorldMoveDirection(block),
                        block.blockType.Value
                    )
                ),
        ];

    static PlayedGame Start(string? remoteValues = null)
    {
        var played = new PlayedGame(PlayedGame.At(30), remoteValues);
        Assert.True(played.Player.WaitForLevel());
        Enter(played);
        return played;
    }

    static void Enter(PlayedGame played)
    {
        DockButtons.Get(ButtonType.Endless).Open();
        played.Step(5);
        Assert.True(played.Player.WaitForLevel());
    }

    /// <summary>Takes out the top layer as fast as its blocks can leave.</summary>
    static void ClearTop(PlayedGame played, int leave = 0)
    {
        for (var i = 0; i < 2000 && Layer(0).Length > leave; i++)
        {
            Layer(0).FirstOrDefault(BlockService.IsWorthATap)?.isClickedBlock = true;
            played.Step(2);
            played.Player.GoOn();
        }
        Assert.Equal(leave, Layer(0).Length);
    }

    [Fact]
    public void The_first_words_stay_below_the_counter_when_the_window_changes_its_shape()
    {
        using var played = Start();
        var host = played.Game.Host;
        foreach (var (width, height) in new[] { (1280, 800), (800, 1280) })
        {
            host.Screen.Resize(width, height);
            host.Run(0.5);
            var chips = new List<Chip>();
            var bubbles = new List<SpeechBubble>();
            foreach (var root in host.Interface.Roots)
            {
                root.CollectInChildren(chips);
                root.CollectInChildren(bubbles);
            }
            var blocks = Assert.Single(chips, static chip =>
                chip.ActiveInHierarchy && chip.Icon.Sprite == "blocks"
            );
            var bubble = Assert.Single(bubbles);
            var (below, about) = (bubble.ScreenRect, blocks.ScreenRect);
            Assert.InRange(about.MinY - below.MaxY, 0, 80);
            // It keeps a little away from the edge of the window.
            var edge = host.Screen.Area.MinX + below.Width / 2 + 24;
            Assert.Equal(Math.Max(about.Center.X, edge), below.Center.X, 1f);
        }
    }

    [Fact]
    public void AnEmptyLayerMakesWayForTheNext()
    {
        using var played = Start();
        Assert.Equal([98, 98, 98], new[] { 0, 1, 2 }.Select(static layer => Layer(layer).Length));
        Assert.Equal(0.6f, Layer(1)[0].view.Value.Node.LocalScale.X, 4);

        ClearTop(played, leave: 1);
        var last = Layer(0)[0];
        Assert.Equal(0, World.endlessClearedLayers.Value);
        last.isClickedBlock = true;
        played.Step(2);

        Assert.Equal(1, World.endlessClearedLayers.Value);
        Assert.Equal([98, 98, 98], new[] { 0, 1, 2 }.Select(static layer => Layer(layer).Length));
        played.Step(130);
        Assert.Equal(294, World.GetGroup(GameMatcher.BlockType).Count);
        Assert.Equal(1, Layer(0)[0].view.Value.Node.LocalScale.X, 4);

        var before = Pile();
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Enter(played);
        Assert.Equal(1, World.endlessClearedLayers.Value);
        Assert.Equal(before, Pile());
        Assert.Empty(played.Errors);
    }

    /// <summary>By the dock and by taps, as a player does.</summary>
    [Fact]
    public void TapsReachTheUpperLayersAndHomeLeadsBack()
    {
        using var played = new PlayedGame(PlayedGame.At(30));
        var player = played.Player;
        player.WaitForQuietLevel();
        var left = PlayedGame.Left;
        Assert.True(player.Press("Endless"));
        played.Step(10);
        player.WaitForQuietLevel();
        for (var tap = 0; tap < 8; tap++)
            Assert.True(player.TapFreeBlock(static block => block.endlessLayer.Value == 0));
        ClearTop(played, leave: 1);

        // New levels come in between.
        player.WaitForQuietLevel();
        Assert.True(player.TapFreeBlock(static block => block.endlessLayer.Value == 1));
        player.WaitForQuietLevel();
        while (
            Layer(1)
                .FirstOrDefault(block =>
                    BlockSight.PointOn(block) != null && BlockService.IsWorthATap(block)
                )
                is { } next
            && !Layer(2).Any(block => BlockSight.PointOn(block) != null)
        )
        {
            next.isClickedBlock = true;
            player.WaitForQuietLevel();
        }
        var inner = Layer(2).Select(BlockSight.PointOn).First(static point => point != null)!;
        var count = World.endlessClearedBlocks.Value;
        player.Tap(inner.Value);
        player.Wait(0.3);
        Assert.Equal(count, World.endlessClearedBlocks.Value);

        player.WaitForLevel();
        Assert.True(player.Press("Home"));
        player.WaitForQuietLevel();
        Assert.Equal(left, PlayedGame.Left);

        Assert.True(player.Press("Endless"));
        played.Step(10);
        player.WaitForQuietLevel();
        player.Strike(Key.Escape);
        played.Step(10);
        player.WaitForQuietLevel();
        Assert.Equal(left, PlayedGame.Left);
        Assert.Empty(played.Errors);
    }

    [Theory]
    [InlineData(EndlessGenerationType.FacingOutwards)]
    [InlineData(EndlessGenerationType.SideBased)]
    public void EveryLayerCanBeEmptied(EndlessGenerationType type)
    {
        using var host = GameHost.Start();
        RandomService.CreateRandomServices(1);
        var game = Contexts.sharedInstance.game;
        game.SetEndlessLevelSize(new(5, 5, 5));
        for (var i = 0; i < 100; i++)
        {
            EndlessService.CreateEndlessLayer(game, i, coinBlocks: 2, type);
            BlockData[] blocks = [.. Layer(i).Select(BlockService.GetRecord)];
            Assert.Equal(98, blocks.DistinctBy(static block => block.Position).Count());
            Assert.Equal(2, blocks.Count(static b => b.BlockType == BlockType.CoinBlock1x1));
            Assert.True(
                Solver.CanEmpty([
                    .. blocks.Where(static block => block.BlockType == BlockType.Fwd1X1),
                ])
            );
        }
    }

    /// <summary>With few blocks left on top, the layer below goes along.</summary>
    [Theory]
    [InlineData(12, 1)]
    [InlineData(10, 2)]
    public void TheWholeTopLayerFliesOff(int onTop, int layers)
    {
        using var played = Start();
        ClearTop(played, leave: onTop);
        played.Step(60);
        var (cleared, below) = (World.endlessClearedBlocks.Value, Layer(1).Length);
        World.ReplaceEndlessLayerClearProgress(1);
        var coinBlocks = Layer(0).Concat(Layer(1)).Count(BlockService.IsCoinBlock);
        var targets = layers == 1 ? onTop : onTop + below;

        World.isEndlessLayerClearRequested = true;
        played.Step(2);
        Assert.InRange(
            World.endlessClearedBlocks.Value - cleared,
            1,
            1 + coinBlocks + targets / 10
        );
        // Half of the wave, then the end of it.
        played.Step(21);
        Assert.InRange(
            World.endlessClearedBlocks.Value - cleared,
            targets / 3,
            targets * 2 / 3 + 2
        );
        played.Step(26);

        // One may have turned to gold meanwhile, and gold isn't counted.
        Assert.InRange(World.endlessClearedBlocks.Value - cleared, targets - 1, targets);
        Assert.Equal(layers, World.endlessClearedLayers.Value);
        Assert.False(World.isEndlessLayerClearRequested);
        Assert.Equal(0, World.endlessLayerClearProgress.Value);
        Assert.Empty(played.Errors);
    }

    /// <summary>Blocks leave one after the other, the farthest first. Coins don't wait for their turn.</summary>
    [Fact]
    public void AClearedLayerLeavesAsAWave()
    {
        using var played = Start();
        ClearTop(played, leave: 11);
        played.Step(60);
        var free = EndlessService
            .GetLayerBlockPositions(World.endlessLevelSize.Value)
            .Except(Layer(0).Select(static block => block.orientation.Position));
        EndlessService.CreateEndlessBlock(
            World,
            new(free.Last(), BlockType.CoinBlock1x1, default),
            endlessLayer: 0
        );
        var middle = World.levelBounds.Value.Center;
        GameEntity[] wave =
        [
            .. Layer(0)
                .OrderByDescending(block => Vector3.Distance(block.orientation.Position, middle)),
        ];
        var coins = CurrencyService.GetGoldCurrencyBalance();

        World.ReplaceEndlessLayerClearProgress(1);
        World.isEndlessLayerClearRequested = true;
        var left = new Dictionary<GameEntity, int>();
        var end = 0;
        for (var step = 0; end == 0 && step < 60; step++)
        {
            played.Step();
            foreach (var block in wave)
                if (!block.isEnabled || block.isDestroyed || block.isMovedOut)
                    left.TryAdd(block, step);
            if (!World.isEndlessLayerClearRequested)
                end = step;
        }

        var stepsApart = 0.7 * 60 / wave.Length;
        for (var i = 0; i < wave.Length; i++)
            if (BlockService.IsCoinBlock(wave[i]))
                Assert.Equal(left.Values.Min(), left[wave[i]]);
            else
                Assert.InRange(
                    left[wave[i]] - left.Values.Min(),
                    i * stepsApart - 0.01,
                    i * stepsApart + 1.01
                );
        Assert.True(CurrencyService.GetGoldCurrencyBalance() > coins);
        Assert.InRange(end - left.Values.Min(), 46, 48);
        Assert.Equal(0, World.endlessLayerClearProgress.Value);
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void ALevelComesHalfASecondLaterAndOnlyInTheMode()
    {
        using var played = Start();
        World.ReplaceEndlessLevelProgress(1.3f);
        played.Step(20);
        Assert.Equal(0, World.endlessLevel.Value);
        // Whoever goes on clearing doesn't wait longer for it.
        World.ReplaceEndlessLevelProgress(1.4f);
        played.Step(20);
        Assert.Equal((1, 0f), (World.endlessLevel.Value, World.endlessLevelProgress.Value));
        Assert.True(played.Player.Press("Continue"));
        played.Step(60);

        World.ReplaceEndlessLevelProgress(1.3f);
        played.Step(5);
        DockButtons.Get(ButtonType.Home).Open();
        played.Step(120);

        Assert.Equal(1, World.endlessLevel.Value);
        Assert.False(ModalService.Instance.HasAnyModalUi);
        Assert.True(LevelService.IsMainTrack);
    }

    /// <summary>Each showing of the prizes pays one of them at most, and at once.</summary>
    [Fact]
    public void MilestonesPayOnceWhateverHappens()
    {
        // Goals would pay, too.
        using var played = Start("""{"TormelGoals_Enabled": false}""");
        World.ReplaceEndlessClearedBlocks(120);
        ShowLevelUp(played);
        Assert.True(played.Player.WaitFor(() => played.Player.FindText("100 / 100") != null, 4));
        // The power goes while the coins are still in the air.
        played.Crash();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(30, CurrencyService.GetGoldCurrencyBalance());

        Enter(played);
        World.ReplaceEndlessClearedBlocks(120);
        ShowLevelUp(played);
        Assert.NotNull(played.Player.FindText("20 / 200"));
        Assert.True(played.Player.Press("Continue"));
        played.Step(60);
        Assert.Equal(30, CurrencyService.GetGoldCurrencyBalance());
    }

    static void ShowLevelUp(PlayedGame played)
    {
        World.ReplaceEndlessLevelProgress(1);
        Assert.True(played.Player.WaitFor(static () => ModalService.Instance.HasAnyModalUi));
        played.Step(40);
    }

    /// <summary>Also with golden blocks, gift boxes and everything that opens on the way.</summary>
    [Fact, Trait("Category", "Slow")]
    public void AnHourLeavesTheMainTrackWhereItWas()
    {
        using var played = new PlayedGame(PlayedGame.At(40));
        Assert.True(played.Player.WaitForLevel());
        played.ClearUntil(PlayedGame.Left - 7);
        played.Step(200);
        var (level, left) = (LevelService.CompletedLevels, PlayedGame.Left);
        var golden = World.goldenBlockCurrentFrequency.Frequency;
        var player = new EndlessPlayer(played.Game);
        Census? before = null;
        for (var visit = 0; visit < 4; visit++)
        {
            Assert.True(player.Enter());
            for (var step = 0; step < 15 * 60 * 60; step++)
            {
                player.Act();
                played.Step();
            }
            DockButtons.Get(ButtonType.Home).Open();
            played.Step(60);
            Assert.True(played.Player.WaitForLevel());
            played.Step(300);
            Assert.Equal((level, left), (LevelService.CompletedLevels, PlayedGame.Left));
            Assert.Equal(
                "",
                before is { } first ? Census.Take(played.Game.Host).GrowthSince(first) : ""
            );
            before ??= Census.Take(played.Game.Host);
        }
        Assert.Equal(golden, World.goldenBlockCurrentFrequency.Frequency);
        Assert.True(World.endlessClearedLayers.Value > 30, $"{World.endlessClearedLayers.Value}");
        Assert.Superset(
            new HashSet<string> { "EndlessLevelUpMilestonePopupView", "GiftBoxPopup" },
            player.Seen
        );
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void A_visit_that_ends_while_a_layer_clears_takes_nothing_from_the_next()
    {
        using var played = Start();
        new EndlessCheats().ClearEndlessLayer();
        played.Player.Wait(0.3);
        Assert.True(World.isEndlessLayerClearRequested);
        DockButtons.Get(ButtonType.Home).Open();
        played.Step(5);
        Assert.True(played.Player.WaitForLevel());
        Enter(played);
        Assert.False(World.isEndlessLayerClearRequested);
        var layers = World.endlessClearedLayers.Value;
        new EndlessCheats().ClearEndlessLayer();
        played.Player.Wait(1);
        Assert.True(World.endlessClearedLayers.Value > layers);
    }

    [Fact]
    public void What_a_golden_block_saves_isnt_taken_for_a_level_of_the_main_track()
    {
        using var played = Start();
        GoldenBlockService.SpawnGoldenBlock();
        World.GetGroup(GameMatcher.GoldenBlock).First().isClickedBlock = true;
        Assert.True(
            played.Player.WaitFor(static () => ModalService.Instance.HasPopup<GoldenBlockPopup>())
        );
        Assert.DoesNotContain(Enumerable.Range(0, 30), level =>
            played.Game.Host.Store.Has($"Tormel.LevelStateSave.Level_{level}")
        );
    }

    [Theory]
    [InlineData("""[{"Blocks":[{"BlockType":201}]},{"Blocks":null}]""")]
    [InlineData("""[{"Blocks":[{"BlockType":77}]}]""")]
    [InlineData("null")]
    public void A_pile_that_cant_be_read_begins_anew_with_what_was_cleared(string layers)
    {
        var store = PlayedGame.At(30);
        store.SetString("Game.Endless.State", $$"""{"ClearedBlocks":321,"Layers":{{layers}}}""");
        using var played = new PlayedGame(store);
        Assert.True(played.Player.WaitForLevel());
        Enter(played);
        Assert.Equal(98, Layer(0).Length);
        Assert.Equal(321, World.endlessClearedBlocks.Value);
        Assert.Empty(played.Errors);
    }
}
