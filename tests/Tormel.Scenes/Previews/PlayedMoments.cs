using Tormel.Engine;
using Tormel.Engine.Input;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Main.Developer;

namespace Tormel.Scenes.Previews;

/// <summary>The movements that a player sees all the time.</summary>
static class PlayedMoments
{
    [Shown]
    public static IReadOnlyList<Moment> List { get; } =
    [
        new("moments/level-start", 12, p => p.WaitForBlocks(), Interval: 0.08),
        new("moments/first-tap", 1, p => p.WaitForLevel(), Interval: 0.15),
        new("moments/first-turn", 4, SeeTurning, Interval: 0.25),
        new("moments/tap", 12, TapFreeBlock),
        new("moments/launch", 12, TapFreeBlock, Frames: 18, Interval: 0.017, Closeness: 2),
        new("moments/hover", 12, PassOver, Frames: 12, Interval: 0.034, Closeness: 2),
        new("moments/bump", 12, p => TapHeldBlock(p, 0), 18, 0.017, Closeness: 2),
        new("moments/slide", 33, p => TapHeldBlock(p, 1), 18, 0.034),
        new("moments/neon", 24, p => Wear("Neon", p, TapFreeBlock), Closeness: 1.5f),
        new("moments/rocket", 24, p => Wear("Rocket", p, TapFreeBlock), 18, 0.034, Closeness: 2),
        new("moments/metal", 33, p => Wear("Silver", p, p => TapHeldBlock(p, 1))),
        new("moments/coins", 12, SpawnCoins, Frames: 2),
        new("moments/turn", 24, Turn, Frames: 18, Interval: 0.034),
        new("moments/zoom", 24, Zoom, Frames: 18, Interval: 0.034),
        new("moments/linked", 14, TapLinkedBlock, Closeness: 1.5f),
        new("moments/keys", 12, PlayByKeys, Frames: 6, Interval: 0.15),
        new("moments/win", 12, Win, Frames: 24, Interval: 0.15),
        new("moments/few-left", 20, LetMostGo, Frames: 6, Interval: 0.2),
        new("moments/last-block", 2, LetLastBlockGo, Frames: 18, Interval: 0.067),
        new("moments/win-popup", 24, SeeWin, Frames: 30, Interval: 0.1),
        new("moments/next-level", 24, GoOn, Frames: 24, Interval: 0.1),
        new("moments/rank-up", 5, RankUp, Frames: 24, Interval: 0.1),
        new("moments/popup", 30, SeePopup),
        new("moments/screen", 30, OpenScreen),
        new("moments/hint", 30, TakeHint, Frames: 6, Interval: 0.2),
    ];

    static void SeeTurning(Player player)
    {
        player.WaitForLevel();
        player.Wait(1);
    }

    static void TapFreeBlock(Player player)
    {
        player.WaitForQuietLevel();
        player.TapFreeBlock();
    }

    /// <summary>The mouse comes over a block, stays a moment and presses it.</summary>
    static void PassOver(Player player)
    {
        player.WaitForQuietLevel();
        var block = BlockService.BlockGroup.First(block => BlockSight.PointOn(block) != null);
        var (pointer, place) = (Host.Current.Pointer, BlockSight.PointOn(block)!.Value);
        pointer.Move(place);
        Host.Current.Scope.After(0.2f, () => pointer.Press(place));
    }

    static void TapHeldBlock(Player player, int room)
    {
        player.WaitForQuietLevel();
        player.TapHeldBlock(room);
    }

    /// <summary>With another block skin.</summary>
    static void Wear(string skin, Player player, Action<Player> play)
    {
        player.WaitForQuietLevel();
        Contexts
            .sharedInstance.game.GetEntityWithSkinSelected(SkinType.Blocks)!
            .ReplaceSkinSelected(SkinType.Blocks, skin, SkinSelectionMethod.Manual);
        play(player);
    }

    static void TapLinkedBlock(Player player)
    {
        player.WaitForQuietLevel();
        player.TapFreeBlock(BlockService.IsLinkedBlock);
    }

    static void SpawnCoins(Player player)
    {
        player.WaitForQuietLevel();
        for (var i = 0; i < 16; i++)
            new BlockCheats().SpawnCoinBlock();
        player.Wait(0.1);
    }

    /// <summary>A short flick: what is seen is how the pile comes to rest.</summary>
    static void Turn(Player player)
    {
        player.WaitForQuietLevel();
        player.Drag(new(-200, 900), new(300, 0), seconds: 0.1);
    }

    static void Zoom(Player player)
    {
        player.WaitForQuietLevel();
        Host.Current.Pointer.Move(new(540, 1200));
        Host.Current.Pointer.Turn(3);
    }

    static void PlayByKeys(Player player)
    {
        player.WaitForQuietLevel();
        Host.Current.Keyboard.Press(Key.Right);
    }

    static void Win(Player player)
    {
        player.WaitForLevel();
        player.ClearLevel();
    }

    /// <summary>The camera comes closer to what is left.</summary>
    static void LetMostGo(Player player)
    {
        player.WaitForQuietLevel();
        while (BlockService.BlockGroup.Count > 3)
        {
            BlockService.BlockGroup.First(BlockService.CanLeave).isClickedBlock = true;
            player.Wait(0.02);
        }
    }

    static void LetLastBlockGo(Player player)
    {
        player.WaitForLevel();
        while (BlockService.BlockGroup.Count > 1 && player.TapFreeBlock())
            player.Wait(0.1);
        player.Wait(1);
        player.TapFreeBlock();
    }

    static void SeeWin(Player player)
    {
        Win(player);
        player.WaitFor(() => ModalService.Instance.HasPopup<LevelCompletePopup>());
    }

    static void GoOn(Player player)
    {
        SeeWin(player);
        player.Press("Continue");
    }

    static void RankUp(Player player)
    {
        player.WaitForLevel();
        Contexts.sharedInstance.game.ReplaceCurrentUserLevelBarProgress(0.99f);
        player.TapFreeBlock();
        SeePopup(player);
    }

    static void SeePopup(Player player)
    {
        player.WaitForBlocks();
        player.WaitFor(() => ModalService.Instance.HasAnyModalUi);
    }

    static void OpenScreen(Player player)
    {
        player.WaitForQuietLevel();
        player.Press("Levels");
    }

    static void TakeHint(Player player)
    {
        player.WaitForQuietLevel();
        Contexts.sharedInstance.game.Open<RestartPopup>();
        player.Press("Try again");
        player.WaitForQuietLevel();
        player.Press("Hint");
        player.WaitFor(static () => Contexts.sharedInstance.game.hasLevelHint);
        player.WaitForQuietLevel();
    }
}
