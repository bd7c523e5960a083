using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Blocks.Rules;

/// <summary>What the selected skins and the level say about looks.</summary>
public static partial class TormelUtil
{
    /// <summary>The camera's rig; nothing before the game has its camera.</summary>
    public static Node? GetCameraTransform(Contexts contexts)
    {
        if (!contexts.game.hasCamera)
            return null;
        var node = contexts.game.camera.Value.Node;
        while (node.Parent != null)
            node = node.Parent;
        return node;
    }

    public static SkinData? GetSelectedSkinData(Contexts contexts, string type) =>
        contexts.game.GetEntityWithSkinSelected(type) is { } selection
        && contexts.game.GetEntityWithSkinId(selection.skinSelected.Id)
            is { hasSkinData: true } skin
            ? skin.skinData.Value
            : null;

    public static BlockSkinData? GetSelectedBlockSkinData(Contexts contexts) =>
        (BlockSkinData?)GetSelectedSkinData(contexts, SkinType.Blocks);

    public static TrailSkinData? GetSelectedTrailSkinData(Contexts contexts) =>
        (TrailSkinData?)GetSelectedSkinData(contexts, SkinType.Trails);

    public static WinEffectSkinData? GetSelectedWinEffectSkinData(Contexts contexts) =>
        (WinEffectSkinData?)GetSelectedSkinData(contexts, SkinType.WinEffect);

    public static Color GetBackgroundColor(Contexts contexts)
    {
        var game = contexts.game;
        if (game.hasCameraBackgroundColorOverwrite)
            return game.cameraBackgroundColorOverwrite.Value;
        var level = game.hasCompletedLevels ? game.completedLevels.Value : 0;
        return GetSelectedBlockSkinData(contexts)?.BlockModels?.SetOf(level)?.BackgroundColor
            ?? Configs.Tormel.DefaultBackgroundColor;
    }

    /// <summary>Which of a skin's colour sets the level has.</summary>
    public static int GetLevelColorIndex(Contexts contexts)
    {
        var game = contexts.game;
        if (LevelService.PlayedMode is { IsEndless: true })
            return game.hasEndlessClearedLayers ? game.endlessClearedLayers.Value : 0;
        return game.hasCompletedLevels ? game.completedLevels.Value : 0;
    }
}
