using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Engine.Storage;
using Tormel.Game.Blocks.Levels.Building;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;
using Tormel.Library.Levels;
using Tormel.Scenes;

namespace Tormel.Bench.Play;

/// <summary>The whole game without a window, on piles of any size.</summary>
sealed class PiledGame : IDisposable
{
    /// <summary>By then nothing is explained any more.</summary>
    const int Level = 15;

    static readonly Vector2 beside = new(-200, 900);

    readonly TormelGame game;

    public Player Player { get; }
    public Host Host => game.Host;

    public PiledGame()
    {
        var store = new MemoryStore();
        SavedProgress.SetWon(store, Level);
        game = TormelGame.Start(new() { Store = store, ContentFolder = Folders.Content });
        Player = new Player(game);
        WaitForLevel();
    }

    public void Step() => game.Step();

    /// <summary>A step in which the player turns the pile.</summary>
    public void Turn()
    {
        var way = game.Host.Clock.Frame % 400;
        if (!game.Host.Pointer.Held)
            game.Host.Pointer.Press(beside);
        game.Host.Pointer.Move(beside with { X = beside.X + way });
        game.Step();
    }

    public void LetGo()
    {
        game.Host.Pointer.Release(beside);
        Player.Wait(1);
    }

    /// <summary>Clicks a block that can leave, if one can just now.</summary>
    public static void Click() =>
        BlockService.BlockGroup.FirstOrDefault(BlockService.CanLeave)?.isClickedBlock = true;

    /// <summary>Takes all blocks away; the level goes on without them.</summary>
    public void Clear()
    {
        LevelService.CleanUp();
        Player.Wait(3);
    }

    /// <summary>Begins anew with that many blocks.</summary>
    public void Pile(int count)
    {
        LevelService.CleanUp();
        game.Step();
        var level = new PeelingLevelGenerator(new RandomService(1)).Generate(Cells(count));
        BlockFactory.CreateLevel(Contexts.sharedInstance, level.Blocks);
        Contexts.sharedInstance.game.isCameraReset = true;
        game.Step();
        WaitForLevel();
        Player.Wait(3);
    }

    public void Dispose() => game.Dispose();

    void WaitForLevel()
    {
        if (!Player.WaitForLevel())
            throw new InvalidOperationException("The level doesn't begin.");
    }

    /// <summary>A box about as high as it is wide.</summary>
    static Vector3Int[] Cells(int count)
    {
        var side = (int)Math.Ceiling(Math.Cbrt(count));
        return
        [
            .. Enumerable
                .Range(0, count)
                .Select(i => new Vector3Int(i % side, i / side / side, i / side % side)),
        ];
    }
}
