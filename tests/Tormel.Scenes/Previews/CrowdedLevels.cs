/*
 * Puts special blocks of many kinds on one large level and pictures them, with and without tools
 * in use. SeeAllStates picks cells in sight, writes ice, slime and a trapped character into the
 * store as saved level data, and hands the remaining cells to EveryRule. SeeTools builds on that
 * result, so its steps come after it.
 */
using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Engine.Storage;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Roles;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Features.SpecialBlocks.PowerUps;

namespace Tormel.Scenes.Previews;

/// <summary>Special blocks in all their states, all in sight among two hundred others.</summary>
static class CrowdedLevels
{
    /// <summary>The largest level, in which a block is small.</summary>
    const int Level = 270;

    /// <summary>So many blocks in sight lie between two special ones.</summary>
    const int Between = 6;

    [Shown]
    public static IReadOnlyList<Preview> List { get; } =
    [
        new("blocks/all states", Level, SeeAllStates),
        new("blocks/all states with tools", Level, SeeTools),
    ];

    static void SeeAllStates(Player player)
    {
        player.WaitForQuietLevel();
        // Sorts plain blocks in sight by their height on the screen and keeps indexes 0, 6, 12 and
        // so on, which spreads the special ones over the pile. The saves below use cells up to
        // index 7, so at least 43 such blocks are needed.
        var cells = BlockService
            .BlockGroup.Where(static block =>
                BlockRoles.IsPlain(block) && BlockSight.PointOn(block) != null
            )
            .OrderBy(static block =>
                Host.Current.Scene.MainCamera!.WorldToScreen(block.orientation.Position).Y
            )
            .Select(static block => (Vector3Int)block.orientation.Position)
            .Where(static (_, i) => i % Between == 0)
            .ToArray();
        Save("IceBlock", [Ice(cells[0], 2), Ice(cells[3], 1), Ice(cells[6], 2)]);
        Save("SlimeBlock", [Slime(cells[1], 12), Slime(cells[4], 7), Slime(cells[7], 3)]);
        Save("TrappedCharacter", [new() { ["Position"] = cells[2], ["Id"] = "bunny" }]);
        EveryRule.PutOnLevel(player, cells[8..]);
    }

    static void SeeTools(Player player)
    {
        SeeAllStates(player);
        // The first block that leaves would bring the paint's introduction over the pile.
        Contexts.sharedInstance.game.isPaintballsTutorialFinished = true;
        PowerupService.Take(PowerupType.Highlight);
        // A bomb is added just before one is taken, so the picture doesn't depend on the player's
        // stock.
        PowerupService.AddPowerUps(PowerupType.BombV2, 1);
        PowerupService.Take(PowerupType.BombV2);
        // Filters the blocks again instead of reusing the cells, because the level has changed
        // since they were picked.
        BlockService
            .BlockGroup.First(static block =>
                BlockRoles.IsPlain(block) && BlockSight.PointOn(block) != null
            )
            .isClickedBlock = true;
    }

    /// <summary>
    /// Ice is saved with the same fields as slime plus its neighbours, here none, so the entry is
    /// copied from Slime and extended.
    /// </summary>
    static Dictionary<string, object> Ice(Vector3Int cell, int left) =>
        new(Slime(cell, left)) { ["NeighboursPosition"] = Array.Empty<Vector3Int>() };

    static Dictionary<string, object> Slime(Vector3Int cell, int left) =>
        new() { ["LinkedBlockPosition"] = cell, ["MovesLeft"] = left };

    /// <summary>As if the level had been left like that.</summary>
    static void Save(string rule, Dictionary<string, object>[] blocks) =>
        Host.Current.Store.SetString(
            $"{rule}_Data_For_Level_{LevelService.CurrentLevel}",
            SafeJson.ToText(new Dictionary<string, object> { ["BlocksData"] = blocks })
        );
}
