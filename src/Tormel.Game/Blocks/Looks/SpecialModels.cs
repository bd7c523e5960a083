using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Looks;

/// <summary>
/// Models of blocks that look the same in every skin. The feature that a block belongs to names its model:
/// <c>SpecialModels.Add(BlockType.GoldenBlock1x1, GoldenBlockService.GetGoldenBlockModel)</c>.
/// </summary>
public static class SpecialModels
{
    static readonly Dictionary<BlockType, Func<ModelAsset?>> models = [];

    static SpecialModels() => Statics.OnReset(models.Clear);

    /// <param name="find">Asked whenever such a block is built; may answer nothing to leave it to the skin.</param>
    public static void Add(BlockType type, Func<ModelAsset?> find) => models[type] = find;

    public static ModelAsset? Find(BlockType type) =>
        type == BlockType.CoinBlock1x1 ? new(Configs.Tormel.DefaultCoinBlockModel)
        : models.TryGetValue(type, out var find) ? find()
        : null;
}
