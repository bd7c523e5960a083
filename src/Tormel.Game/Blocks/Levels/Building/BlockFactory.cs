using Tormel.Game.Blocks.Camera;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Levels.Building;

/// <summary>Turns the records of a layout into blocks.</summary>
public static class BlockFactory
{
    public const string DefaultAsset = "BlockView";

    /// <summary>Builds all blocks and tells the world how many there are and what room they take.</summary>
    /// <param name="hasCages">Where nobody is caged, a cage is a plain block.</param>
    public static void CreateLevel(
        Contexts contexts,
        IReadOnlyList<BlockData> blocks,
        string asset = DefaultAsset,
        bool hasCages = false
    )
    {
        var game = contexts.game;
        game.ReplaceLevelTotalBlockCount(blocks.Count);
        var min = new Vector3Int(int.MaxValue, int.MaxValue, int.MaxValue);
        var max = new Vector3Int(int.MinValue, int.MinValue, int.MinValue);
        foreach (var data in blocks)
        {
            var block = CreateBlock(contexts, hasCages ? data : WithoutCage(data), asset);
            block.isTokenBlock = data.BlockType == BlockType.TokenBlock1x1;
            block.isGoldenBlock = data.BlockType == BlockType.GoldenBlock1x1;
            // Every block of a level comes back when something stops it.
            block.isReturningToOrigin = true;
            var (x, y, z) = data.Position;
            min = new(Math.Min(min.X, x), Math.Min(min.Y, y), Math.Min(min.Z, z));
            max = new(Math.Max(max.X, x), Math.Max(max.Y, y), Math.Max(max.Z, z));
        }
        game.isCameraReset = true;
        game.ReplacePowerUpsUsed(0);
        game.ReplaceLevelDimensions(min, max);
        // Blocks find their colours by their place in the level, so the box must be there before they are seen.
        if (LevelBox.Around(game.GetGroup(BlockService.BlockMatcher)) is { } box)
            game.ReplaceLevelBounds(box);
        game.ReplaceLevelMechanicsTrackingData(
            blocks.Any(static data => data.BlockType.IsLinkedBlock()) ? "linked_blocks" : "default"
        );
    }

    static BlockData WithoutCage(BlockData data) =>
        data.BlockType == BlockType.TrappedCharacterBlock1x1
            ? data with
            {
                BlockType = BlockType.Fwd1X1,
            }
            : data;

    public static GameEntity CreateBlock(Contexts contexts, BlockData data, string asset)
    {
        var block = contexts.game.CreateEntity();
        block.isCleanUpWithLevel = true;
        block.AddOrientation(data.Position, data.Rotation);
        block.AddBlockVolume([.. data.BlockType.GetLocalVolume()]);
        block.isReturningToOrigin = data.ReturnsToOrigin;
        var direction = BlockService.GetLocalMoveDirection(data);
        if (direction != Vector3Int.Zero)
            block.AddMoveDirection(direction);
        block.AddBlockType(data.BlockType);
        block.AddAsset(asset);
        if (data.ModelOverride >= 1)
            block.AddModelIndex(data.ModelOverride - 1);
        return block;
    }
}
