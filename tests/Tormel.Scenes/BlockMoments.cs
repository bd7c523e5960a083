/*
 * Sets up the scenes in which special blocks are shown. Each moment names a level and an action;
 * the action waits until the level can be seen, finds the first entity of the wanted kind, moves
 * the camera in front of it and marks its free neighbours as clicked. The golden block is spawned
 * by the action itself before it goes the same way.
 */
using System.Numerics;
using Tormel.Entities;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.SpecialBlocks.GoldenBlocks;

namespace Tormel.Scenes;

/// <summary>Special blocks as players meet them, in the level that brings them first.</summary>
static class BlockMoments
{
    [Shown]
    public static IReadOnlyList<Moment> List { get; } =
    [
        Near("ice", 32, static p => See(p, GameMatcher.IceBlock), 0.5),
        Near("lock", 44, static p => See(p, GameMatcher.LockedBlock), 0.25),
        Near("key", 44, static p => See(p, GameMatcher.KeyBlock), 0.25),
        Near("sleeping", 56, static p => See(p, GameMatcher.ColorReactionBlock), 0.5),
        Near("slime", 67, static p => See(p, GameMatcher.SlimeBlock), 0.5),
        Near("turning", 71, static p => See(p, GameMatcher.RotateBlock), 0.5),
        Near("cage", 109, static p => See(p, GameMatcher.TrappedCharacter), 0.25),
        Near("golden", 21, SeeGold, 0.5),
    ];

    static Moment Near(string name, int level, Action<Player> play, double interval) =>
        new($"blocks/{name}", level, play, 3, interval, Closeness: 1.4f) { IsInBothThemes = true };

    static void SeeGold(Player player)
    {
        player.WaitForQuietLevel();
        GoldenBlockService.SpawnGoldenBlock();
        See(player, GameMatcher.GoldenBlock);
    }

    /// <summary>Takes out a few free blocks, so that what waits for them answers.</summary>
    static void See(Player player, Matcher<GameEntity> what)
    {
        // The pause comes before the check, so that a modal which opens shortly after the level is
        // noticed and the waiting starts over.
        do
        {
            player.WaitForLevel();
            player.Wait(1.5);
        } while (ModalService.Instance.HasAnyModalUi);
        var world = Contexts.sharedInstance.game;
        // First throws if the level has no such entity, so the level number in the list must fit
        // the matcher.
        var special = world.GetGroup(what).First();
        // The matched entity may only refer to the block it belongs to; position and neighbours
        // are then taken from that block.
        var block = special.hasReferenceBlock ? special.referenceBlock.LinkedBlock : special;
        Face(world, block);
        player.Wait(0.5);
        // Copied first, so that marking blocks can't disturb the loop. It is the last thing done,
        // so the answer is still to come when the method returns.
        foreach (var next in BlockService.GetNeighboursOfBlock(block).ToArray())
            if (BlockService.CanLeave(next))
                next.isClickedBlock = true;
    }

    /// <summary>Turns the pile so that the block is in front, seen a little from the side.</summary>
    static void Face(GameContext world, GameEntity block)
    {
        var center = world.levelBounds.Value.Center;
        var camera = world.cameraEntity!;
        var side = Vector3.Normalize((Vector3)block.orientation.Position - center);
        // The block's direction, flattened to half its height, counts double against a fixed
        // offset: (1, 0, 0) becomes (2.3, 0.4, -0.2). Only the direction matters, as the camera
        // keeps its distance and the pile itself stays as it is.
        var way = side with { Y = side.Y * 0.5f } * 2 + new Vector3(0.3f, 0.4f, -0.2f);
        var distance = Vector3.Distance(camera.position3.Value, center);
        camera.ReplacePosition3(center + Vector3.Normalize(way) * distance);
    }
}
