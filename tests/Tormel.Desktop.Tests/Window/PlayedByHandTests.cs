using System.Numerics;
using Tormel.Desktop.Window;
using Tormel.Engine.Storage;
using Tormel.Game.App;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Levels.Flow;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Desktop.Tests.Window;

/// <summary>The first evening of a new player, with a real mouse in a real window.</summary>
public sealed class PlayedByHandTests : IDisposable
{
    readonly MemoryStore store = new();
    readonly List<Exception> errors = [];
    readonly Hand hand = new();
    TormelGame game = null!;
    Player player = null!;
    Display display = null!;
    GameLoop loop = null!;

    static GameContext World => Contexts.sharedInstance.game;

    [WindowFact(NeedsMouse = true)]
    public void A_level_is_won_by_clicks_and_later_ones_are_turned_and_zoomed()
    {
        Open();
        Assert.Equal(0, LevelService.CompletedLevels);
        while (BlockService.BlockGroup.Count > 0)
            LetBlockGo();
        Vector2? button = null;
        WaitFor(() => (button = player.FindButton("Continue")) != null, "the popup");
        Click(button!.Value);
        WaitFor(() => LevelService.CompletedLevels == 1 && World.isAllFadeInComplete, "level 2");
        Close();

        Open();
        Assert.Equal(1, LevelService.CompletedLevels);
        Assert.False(TurnsPile());
        Assert.False(ZoomsIn());

        LevelService.StartLevel(3);
        WaitFor(() => World.isAllFadeInComplete && LevelService.CurrentLevel == 3, "level 4");
        Assert.True(TurnsPile());
        Assert.False(ZoomsIn());

        LevelService.StartLevel(4);
        WaitFor(() => World.isAllFadeInComplete && LevelService.CurrentLevel == 4, "level 5");
        Assert.True(ZoomsIn());
        Assert.True(MovesAside());
        Assert.Empty(errors);
    }

    public void Dispose()
    {
        hand.Dispose();
        Close();
    }

    void Open()
    {
        game = TormelGame.Start(
            new()
            {
                Store = store,
                ContentFolder = Path.Combine(System.AppContext.BaseDirectory, "content"),
                OnError = errors.Add,
            }
        );
        player = new Player(game);
        display = new(game.Host.Content, 640, 400);
        loop = new(display, game.Host, game);
        WaitFor(() => game.IsReady && World.isAllFadeInComplete, "the level");
    }

    void Close()
    {
        loop.Dispose();
        display.Dispose();
        game.Dispose();
    }

    void LetBlockGo()
    {
        foreach (var block in BlockService.BlockGroup.GetEntities())
            if (BlockService.CanLeave(block) && player.FindOnScreen(block) is { } point)
            {
                // Every other click is over before the window looks again.
                var held = BlockService.BlockGroup.Count % 2 * 0.05;
                Click(point, held);
                WaitFor(
                    () => block.isMovedOut,
                    $"the block to leave that was clicked for {held} s"
                );
                return;
            }
        Assert.Fail("no block can be clicked");
    }

    bool TurnsPile()
    {
        var before = World.cameraEntity!.position3.Value;
        Drag(Hand.Left);
        return Vector3.Distance(before, World.cameraEntity.position3.Value) > 1;
    }

    bool ZoomsIn()
    {
        var before = World.camera.Value.FieldOfView;
        hand.Move(new(320, 180));
        Play(0.1);
        hand.TurnWheel();
        Play(0.5);
        return World.camera.Value.FieldOfView < before - 1;
    }

    bool MovesAside()
    {
        var before = World.camera.Value.Node.LocalPosition;
        Drag(Hand.Right);
        return Vector3.Distance(before, World.camera.Value.Node.LocalPosition) > 0.2f;
    }

    /// <summary>Over the sky beside the pile.</summary>
    void Drag(uint button)
    {
        hand.Move(new(60, 200));
        Play(0.1);
        hand.Press(button);
        Play(0.1);
        for (var x = 60; x < 160; x += 20)
        {
            hand.Move(new(x, 200));
            Play(0.05);
        }
        hand.Release(button);
        Play(0.5);
    }

    void Click(Vector2 point, double held = 0.05)
    {
        hand.Move(game.Host.Screen.ToWindow(point));
        Play(0.1);
        hand.Press(Hand.Left);
        Play(held);
        hand.Release(Hand.Left);
        Play(0.1);
    }

    void Play(double seconds)
    {
        for (var end = loop.Played + seconds; loop.Played < end; )
            loop.Turn();
    }

    void WaitFor(Func<bool> condition, string what)
    {
        for (var end = loop.Played + 15; !condition(); loop.Turn())
            Assert.True(loop.Played < end, $"waited in vain for {what}");
    }
}
