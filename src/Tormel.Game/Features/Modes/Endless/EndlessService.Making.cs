using Tormel.Game.Blocks.Layers;
using Tormel.Game.Blocks.Levels.Building;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Modes.Endless;

/// <summary>Makes new layers: the shell of a box, which fits around the layer below.</summary>
public static partial class EndlessService
{
    static readonly Dictionary<Vector3Int, Vector3Int> turns = new()
    {
        [Vector3Int.Forward] = new(0, 0, 0),
        [Vector3Int.Back] = new(0, 2, 0),
        [Vector3Int.Right] = new(0, 1, 0),
        [Vector3Int.Left] = new(0, 3, 0),
        [Vector3Int.Up] = new(3, 0, 0),
        [Vector3Int.Down] = new(1, 0, 0),
    };

    /// <summary>Puts a layer into the pile, with coins if it is the turn of its number.</summary>
    public static void CreateEndlessLayer(Contexts contexts, int layer, bool createCoinBlocks)
    {
        var config = Configs.TormelEndless;
        var number = layer + contexts.game.endlessClearedLayers.Value;
        var interval = config.CoinBlockSpawnLayerInterval;
        var coins =
            createCoinBlocks && interval > 0 && number % interval == interval - 1
                ? DrawCoinBlockCount(config)
                : 0;
        var types = config.EndlessGenerationTypes;
        CreateEndlessLayer(
            contexts.game,
            layer,
            coins,
            types.Length == 0
                ? EndlessGenerationType.FacingOutwards
                : types[number.Mod(types.Length)]
        );
    }

    public static void CreateEndlessLayer(
        GameContext game,
        int layer,
        int coinBlocks,
        EndlessGenerationType generationType
    )
    {
        foreach (var block in DrawBlocks(game.endlessLevelSize.Value, coinBlocks, generationType))
            CreateEndlessBlock(game, block, layer);
        game.isEndlessLayerCreated = true;
    }

    public static GameEntity CreateEndlessBlock(GameContext game, BlockData data, int endlessLayer)
    {
        var block = BlockFactory.CreateBlock(
            Contexts.sharedInstance,
            data,
            BlockFactory.DefaultAsset
        );
        block.AddEndlessLayer(endlessLayer);
        block.isGoldenBlock = data.BlockType == BlockType.GoldenBlock1x1;
        // As in every level, whatever stops a block sends it back: between two layers there is no room to stay.
        block.isReturningToOrigin = true;
        return block;
    }

    /// <summary>The cells of the outermost layer of a box.</summary>
    public static List<Vector3Int> GetLayerBlockPositions(Vector3Int size) =>
        PileLayers.Cells(size);

    /// <summary>
    /// The blocks of one layer. They can always be taken out: each waits only for blocks further out, or for those of a side
    /// that was laid before its own.
    /// </summary>
    static List<BlockData> DrawBlocks(
        Vector3Int size,
        int coinBlocks,
        EndlessGenerationType generationType
    )
    {
        var cells = GetLayerBlockPositions(size);
        var blocks = new List<BlockData>(cells.Count);
        for (; coinBlocks > 0 && cells.Count > 0; coinBlocks--)
        {
            var cell = RandomService.Game.Element(cells);
            cells.Remove(cell);
            blocks.Add(new(cell, BlockType.CoinBlock1x1, DrawTurn()));
        }
        switch (generationType)
        {
            case EndlessGenerationType.FacingOutwards:
                foreach (var cell in cells)
                    blocks.Add(Facing(cell, RandomService.Game.Element(WaysOut(cell, size))));
                return blocks;
            case EndlessGenerationType.SideBased:
                AddSides(size, cells, blocks);
                return blocks;
            default:
                throw new ArgumentOutOfRangeException(nameof(generationType), generationType, null);
        }
    }

    /// <summary>The directions that lead away from the middle.</summary>
    static Vector3Int[] WaysOut(Vector3Int cell, Vector3Int size)
    {
        var offset = (Vector3)cell - (Vector3)size * 0.5f;
        return offset == Vector3.Zero
            ? BlockService.Directions
            : Array.FindAll(BlockService.Directions, way => Vector3.Dot(way, offset) > 0);
    }

    /// <summary>Blocks slide along the side on which they lie, in one of two directions for each side.</summary>
    static void AddSides(Vector3Int size, List<Vector3Int> cells, List<BlockData> blocks)
    {
        var sides = new List<(Predicate<Vector3Int> Holds, Vector3Int[] Ways)>
        {
            (static cell => cell.X == 0, DrawWays(Vector3Int.Right)),
            (cell => cell.X == size.X - 1, DrawWays(Vector3Int.Right)),
            (static cell => cell.Y == 0, DrawWays(Vector3Int.Up)),
            (cell => cell.Y == size.Y - 1, DrawWays(Vector3Int.Up)),
            (static cell => cell.Z == 0, DrawWays(Vector3Int.Forward)),
            (cell => cell.Z == size.Z - 1, DrawWays(Vector3Int.Forward)),
        };
        while (sides.Count > 0)
        {
            var side = RandomService.Game.Element(sides);
            sides.Remove(side);
            foreach (var cell in cells.FindAll(side.Holds))
                blocks.Add(Facing(cell, RandomService.Game.Element(side.Ways)));
            cells.RemoveAll(side.Holds);
        }
    }

    /// <summary>Two directions along a side, at right angles.</summary>
    static Vector3Int[] DrawWays(Vector3Int axis)
    {
        var ways = BlockService.GetPerpendicularAxes(axis).ToList();
        ways.Shuffle(RandomService.Game);
        var first = ways[2];
        return [first, ways.Find(way => Vector3.Dot(way, first) == 0)];
    }

    static BlockData Facing(Vector3Int cell, Vector3Int way) =>
        new(cell, BlockType.Fwd1X1, turns[way]);

    static Vector3Int DrawTurn() =>
        TormelUtil.RoundToInt(RandomService.Game.Vector3(Vector3.Zero, new(4)));

    static int DrawCoinBlockCount(ITormelEndlessConfig config)
    {
        var (least, most) = (config.CoinBlockSpawnMinAmount, config.CoinBlockSpawnMaxAmount);
        return (int)
            MathF.Round(
                MathF.Abs(most - least) < 1e-5f ? least : RandomService.Game.Float(least, most)
            );
    }
}
