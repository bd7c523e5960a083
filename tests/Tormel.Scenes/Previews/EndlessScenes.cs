/*
 * Stages the endless mode for still previews and for frame-by-frame moments. Scenes that need a
 * real pile take a Player: Open starts the mode, Begin waits until the pile is quiet, and Play,
 * Charge, ClearLayer and the others build on that. Scenes that need just a popup take a Host and
 * get a context from Stage, filled with a number of blocks last seen and a number cleared now. The
 * played scenes write to the shared game context through World, so they must do so after the mode
 * has begun.
 */
using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.League.EndlessRanking;
using Tormel.Game.Features.Modes;
using Tormel.Game.Features.Progression.GiftBoxes;

namespace Tormel.Scenes.Previews;

/// <summary>The endless pile from the first block to the all-time list.</summary>
static class EndlessScenes
{
    const int Level = 40;

    /// <summary>
    /// Looked up at each use and not kept in a field, so it follows the shared instance.
    /// </summary>
    static GameContext World => Contexts.sharedInstance.game;

    [Shown]
    public static IReadOnlyList<Preview> List { get; } =
    [
        new("endless/start", Level, Begin),
        new("endless/middle", Level, player => Play(player, 45)),
        new("endless/layers", Level, LookInside),
        new("endless/charged", Level, Charge),
        new("endless/gift", Level, SeeGift),
        new("endless/list", static host => Stage(host, 1140, 1240).Open<EndlessListPopup>(), 4),
        new("endless/list-foreign", static host => OpenList(host, "דנה כהן 🚀 محمد"), 4),
        new("endless/level-up", static host => OpenLevelUp(host, 120, 190), 5.5),
        new("endless/milestone", static host => OpenLevelUp(host, 40, 130, hasGoals: true), 5.5),
    ];

    [Shown]
    public static IReadOnlyList<Moment> Moments { get; } =
    [
        new("endless-moves/begin", Level, Open, Frames: 18, Interval: 0.1),
        new("endless-moves/next-layer", Level, EmptyLayer, Frames: 18, Interval: 0.08),
        new("endless-moves/layer-clear", Level, ClearLayer, Frames: 24, Interval: 0.08),
        new(
            "endless-moves/level-up",
            Level,
            player => LevelUp(player, seen: 40, now: 130),
            Frames: 30,
            Interval: 0.2
        ),
    ];

    static void Open(Player player)
    {
        // The mode is started from a level that is already there, hence the wait before the start
        // and not after it.
        player.WaitForLevel();
        ModeStarts.All["endless"]();
    }

    static void Begin(Player player)
    {
        Open(player);
        // The half second lets the new mode get going; without it the wait for a quiet level could
        // be met by the level just left.
        player.Wait(0.5);
        player.WaitForQuietLevel();
    }

    static void Play(Player player, int taps)
    {
        Begin(player);
        for (var i = 0; i < taps; i++)
            Tap(player);
    }

    static void Tap(Player player)
    {
        // With no free block nothing is marked, but the time still passes, so 45 taps take at
        // least 4.5 seconds in either case.
        FindFree()?.isClickedBlock = true;
        player.Wait(0.1);
        // A tap can bring up a modal. Waiting for the level here keeps the next tap from falling
        // under it.
        if (ModalService.Instance.HasAnyModalUi)
            player.WaitForLevel();
    }

    /// <summary>
    /// Gives null when no block of layer 0 is worth a tap; Tap accepts that, EmptyLayer does not.
    /// </summary>
    static GameEntity? FindFree() =>
        BlockService
            .BlockGroup.GetEntities()
            .FirstOrDefault(static block =>
                block.endlessLayer.Value == 0 && BlockService.IsWorthATap(block)
            );

    /// <summary>Blocks on the side of the player go first, so that the inner layers are seen.</summary>
    static void LookInside(Player player)
    {
        Begin(player);
        for (var i = 0; i < 34; i++)
        {
            // The nearest free block to the camera is taken on each round, so the taps dig a hole
            // on one side instead of thinning out the whole layer. MinBy gives null for an empty
            // choice, and the round then just waits.
            BlockService
                .BlockGroup.GetEntities()
                .Where(static block =>
                    block.endlessLayer.Value == 0 && BlockService.IsWorthATap(block)
                )
                .MinBy(static block =>
                    Vector3.Distance(BlockService.PlaceOf(block), BlockService.CameraPosition)
                )
                ?.isClickedBlock = true;
            player.Wait(0.1);
        }
    }

    static void Charge(Player player)
    {
        Play(player, 20);
        World.ReplaceEndlessLayerClearProgress(1);
    }

    static void EmptyLayer(Player player)
    {
        Begin(player);
        // Counts the blocks of layer 0 whether or not they can be tapped now, and stops at one, so
        // that the tap that empties the layer is left for the end.
        while (BlockService.BlockGroup.Count(static block => block.endlessLayer.Value == 0) > 1)
            Tap(player);
        player.Wait(1);
        // Needs a block that is free to tap; the pause before it separates this last tap from the
        // earlier ones.
        FindFree()!.isClickedBlock = true;
    }

    static void ClearLayer(Player player)
    {
        Play(player, 20);
        World.isEndlessLayerClearRequested = true;
    }

    /// <summary>It lies some layers deep and on any side, so layers are cleared and the pile is turned until it is seen.</summary>
    static void SeeGift(Player player)
    {
        // Set before the mode begins, so that the pile is built with a box in it; First would
        // throw without one.
        World.isGiftBoxForceEnabled = true;
        Begin(player);
        var box = GiftBoxService.GetGiftBoxes(World).First();
        while (box.endlessLayer.Value > 0)
        {
            // Each round clears one more layer, and the loop ends when the box itself has come to
            // layer 0.
            World.isEndlessLayerClearRequested = true;
            player.Wait(3);
            player.WaitForLevel();
        }
        // Looks before it turns, so a box already in sight costs no turn, and gives up after 12
        // turns.
        for (var turn = 0; turn < 12 && !IsInSight(box.view.Value.Node); turn++)
            player.TurnPile(turn);
        player.Wait(1);
    }

    static bool IsInSight(Node node)
    {
        var scene = Host.Current.Scene;
        // Projects the node to the screen and sends a ray back through that point. A block in
        // front is hit instead of the node, which makes the answer false.
        var place = scene.MainCamera!.WorldToScreen(node.Position);
        return scene.Colliders.Ray(
                scene.MainCamera.ScreenPointToRay(new(place.X, place.Y)),
                out var hit
            )
            && hit.Node == node;
    }

    static void OpenList(Host host, string name)
    {
        var game = Stage(host, 1140, 1240);
        // Replaces the player that Stage has set, with the same 1140 blocks but a name that mixes
        // Hebrew, an emoji and Arabic.
        game.ReplaceLeaderboardPlayer(new(name, 1140, null));
        game.Open<EndlessListPopup>();
    }

    static void OpenLevelUp(Host host, int seen, int now, bool hasGoals = false)
    {
        var game = Stage(host, seen, now);
        if (hasGoals)
            LevelPopups.SetGoals(game);
        game.ReplaceEndlessMilestoneProgress(seen);
        game.CreateGamePopup("EndlessLevelUpLeaderboardPopup");
    }

    /// <summary>Somebody who was last seen with some blocks less.</summary>
    static GameContext Stage(Host host, int seen, int now)
    {
        RandomService.CreateRandomServices(4);
        var game = new UiStage(host).Contexts.game;
        game.ReplaceEndlessLevel(3);
        game.ReplaceEndlessClearedBlocks(now);
        // The leaderboard keeps the older number while the cleared blocks hold the newer one: 1140
        // and 1240 leave a gain of 100 to show.
        game.ReplaceLeaderboardPlayer(new("Robin", seen, null));
        return game;
    }

    static void LevelUp(Player player, int seen, int now)
    {
        Play(player, 10);
        // Written after the taps, which would otherwise count on top of these numbers. The level
        // progress comes last, when the numbers for the popup are in place.
        World.ReplaceEndlessMilestoneProgress(seen);
        World.ReplaceLeaderboardPlayer(new("Robin", seen, null));
        World.ReplaceEndlessClearedBlocks(now);
        World.ReplaceEndlessLevel(3);
        World.ReplaceEndlessLevelProgress(1);
        player.WaitFor(static () => ModalService.Instance.HasAnyModalUi);
    }
}
