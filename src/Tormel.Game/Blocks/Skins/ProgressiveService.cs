namespace Tormel.Game.Blocks.Skins;

/// <summary>A look for the whole game that can be switched on from outside.</summary>
public static class ProgressiveService
{
    /// <summary>The skin that is won first while the look is on.</summary>
    public const string ProgressSkinId = "Progressive_A";

    public const string ProgressivePuzzlePackName = "Progressive";

    public static bool IsProgressiveEnabled =>
        Configs.AssetReplacementMain.ActiveAssetReplacements == "progressive";

    /// <summary>True as well when there is no such skin to win.</summary>
    public static bool IsProgressionSkinUnlocked =>
        Contexts.sharedInstance.game.GetEntityWithSkinId(ProgressSkinId)
            is null
                or { isSkinUnlocked: true };
}
