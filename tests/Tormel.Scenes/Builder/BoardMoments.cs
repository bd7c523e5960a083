/*
 * Sets up the scenes of the builder mode: stacking, unpacking, dragging, opening an area, entering
 * and longer play. Most actions call Board first, which enters the mode and brings the board to a
 * known state, then put their pieces down, wait for them and end with the one act to be seen.
 * Begin and PlayOn belong together instead: the first stores the player in newcomer and the second
 * lets it act on.
 */
using System.Numerics;
using Tormel.Engine;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Features.Modes;

namespace Tormel.Scenes.Builder;

/// <summary>What happens on the board again and again, picture by picture.</summary>
static class BoardMoments
{
    const int PuzzleLevel = 50;

    [Shown]
    public static IReadOnlyList<Moment> List { get; } =
    [
        new("builder/moments/stack", PuzzleLevel, p => Fill(p, 1), 18, 0.034, Closeness: 3),
        new("builder/moments/evolution", PuzzleLevel, p => Fill(p, 2), 24, 0.05, Closeness: 3),
        new(
            "builder/moments/house",
            PuzzleLevel,
            p => Fill(p, 2, "wood-4"),
            24,
            0.067,
            Closeness: 2.4f
        ),
        new("builder/moments/crate", PuzzleLevel, Unpack, 18, 0.034, Closeness: 1.4f),
        new("builder/moments/drag", PuzzleLevel, Drag, 18, 0.067, Closeness: 1.8f),
        new("builder/moments/cloud", PuzzleLevel, LiftCloud, 18, 0.1),
        new("builder/moments/enter", PuzzleLevel, Enter, 18, 0.05),
        new("builder/moments/first-minute", PuzzleLevel, Begin, 24) { GoOn = p => PlayOn(p, 3) },
        new("builder/moments/ten-minutes", PuzzleLevel, Begin, 24) { GoOn = p => PlayOn(p, 25) },
    ];

    static BrisquellContext Builder => Contexts.sharedInstance.brisquell;

    /// <summary>
    /// Opens the areas below level 4 and enters the journal's objects as discovered, so that the
    /// scenes start with room and without new finds; the wait at the end lets the areas open.
    /// </summary>
    static void Board(Player player)
    {
        BuilderPlayer.Settle(0, 0, 3);
        player.WaitForLevel();
        new BuilderPlayer(Host.Current, player).Enter();
        foreach (var id in Builder.configMap.ObjectsThatAppearInJournal)
            Builder.discoveredObjects.Value.Add(id);
        foreach (var area in Builder.GetGroup(BrisquellMatcher.LockedArea).GetEntities())
            if (area.lockedArea.Level < 4)
                area.isActivatedBoardObject = true;
        player.Wait(4);
    }

    /// <summary>The last tap before a stack is full, or the one before it.</summary>
    static void Fill(Player player, int stack, string id = "wood-2")
    {
        Board(player);
        // Pieces of this id that are already there would join in, so they leave first. The copy is
        // needed because leaving changes the set that is looped over.
        foreach (var thing in Builder.GetEntitiesWithObjectId(id).ToArray())
            thing.LeaveBoard(Builder);
        player.Wait(0.1);
        var target = Put(id, 2, 4, stack);
        Put(id, 4, 3, 1);
        player.Wait(1);
        // A stack of 2 becomes full with the lone piece at (4, 3), a stack of 1 does not yet.
        target.isActivatedBoardObject = true;
    }

    /// <summary>
    /// Clears the place before the new piece is created there; an empty place is fine. The id must
    /// be one that can be created, as the result is used without a check.
    /// </summary>
    static BrisquellEntity Put(string id, int x, int y, int stack)
    {
        Builder.GetEntityWithBoardPosition(new(x, y))?.LeaveBoard(Builder);
        var thing = BoardGenerator.CreateBoardObject(Contexts.sharedInstance, id, new(x, y))!;
        thing.ReplaceStackSize(stack);
        return thing;
    }

    static void Unpack(Player player)
    {
        Board(player);
        var crate = Put("crate-1", 4, GridService.CrateRow, 1);
        // The loot is known only once the crate exists, so the stack of 1 from Put is replaced by
        // the number of things inside.
        crate.ReplaceStackSize(crate.lootData.Value.Length);
        player.Wait(1);
        crate.isActivatedBoardObject = true;
    }

    /// <summary>A log goes where a house stands, which makes room.</summary>
    static void Drag(Player player)
    {
        Board(player);
        var (log, house) = (Put("wood-2", 1, 4, 1), Put("hall-1", 3, 2, 1));
        player.Wait(1);
        var pointer = Host.Current.Pointer;
        // Read after the wait, when the pieces are in their places, since the points are fixed for
        // the whole drag.
        var (from, to) = (PointOf(log), PointOf(house));
        pointer.Press(from);
        var share = 0f;
        // Moving on the host's updates lets Drag return right after the press, so that the
        // movement happens while it is being watched.
        Host.Current.Updated += Move;

        void Move()
        {
            // Each update goes a fiftieth of the way, so the log arrives after about 50 of them.
            // The check of Held keeps the release from being repeated in later updates.
            if ((share += 1 / 50f) < 1)
                pointer.Move(Vector2.Lerp(from, to, share));
            else if (pointer.Held)
                pointer.Release(to);
        }
    }

    static Vector2 PointOf(BrisquellEntity thing)
    {
        var place = BoardCamera.WorldToScreen(Builder, thing.brisquellPosition3.Value);
        return new(place.X, place.Y);
    }

    static void LiftCloud(Player player)
    {
        Board(player);
        Builder.ReplacePlayerLevel(4);
        player.Wait(4);
        // Board has opened the areas below 4, so the lowest one left is the next in line. At least
        // one locked area must remain, or there is nothing to activate.
        Builder
            .GetGroup(BrisquellMatcher.LockedArea)
            .MinBy(area => area.lockedArea.Level)!
            .isActivatedBoardObject = true;
    }

    /// <summary>
    /// Set by Begin and used by PlayOn, which therefore must not run first; each Begin replaces it.
    /// </summary>
    static BuilderPlayer? newcomer;

    /// <summary>
    /// Unlike Board it settles nothing beforehand and opens no areas.
    /// </summary>
    static void Begin(Player player)
    {
        player.WaitForLevel();
        newcomer = new BuilderPlayer(Host.Current, player) { TapTime = 0.6 };
        newcomer.Enter();
    }

    static void PlayOn(Player player, int seconds)
    {
        // Counts 60 frames to the second, so 3 seconds are 180 frames. Act has to move the frames
        // on for the loop to end, and the last one may run past the end.
        var end = player.Frame + seconds * 60;
        while (player.Frame < end)
            newcomer!.Act();
    }

    static void Enter(Player player)
    {
        BuilderPlayer.Settle(0, 0, 3);
        player.WaitForQuietLevel();
        // Starts the mode directly and returns without waiting, so that the change to the board is
        // still ahead.
        ModeStarts.All["builder"]();
    }
}
