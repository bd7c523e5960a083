using Tormel.Game.Blocks.Effects;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Looks;

/// <summary>How a skin shows blocks: their models, their colours and what surrounds them.</summary>
/// <param name="ColorSets">Colours of its own; the levels take them in turn.</param>
/// <param name="Palette">Name of the colours that it shares with others, if it has none of its own.</param>
/// <param name="Body">The model of all blocks of a pile that have none of their own.</param>
/// <param name="Events">What its blocks do besides when something happens to them.</param>
/// <param name="CameraEnvironment">The sky around the pile, a file of content/themes/skies; null = the theme's.</param>
/// <param name="DisableFog">Distant blocks stay as clear as near ones.</param>
public sealed partial record BlockModelContainer(
    ColorSet[]? ColorSets = null,
    string? Palette = null,
    ModelAsset? Body = null,
    BlockModel[]? Models = null,
    BlockEventLooks? Events = null,
    UiThemeId UiTheme = UiThemeId.Default,
    string? CameraEnvironment = null,
    bool DisableFog = false
)
{
    static readonly List<ModelAsset> found = [];

    /// <param name="modelIndex">Which of several models to take; below 0 it is left to chance.</param>
    public ModelAsset? GetModel(BlockType type, int modelIndex)
    {
        found.Clear();
        foreach (var model in Models ?? [])
            if (model.Type == type)
                found.Add(model.Model);
        if (found.Count > 0)
            return found[
                modelIndex >= 0 ? modelIndex % found.Count : RandomService.View.Int(found.Count)
            ];
        if (type.IsLinkedBlock())
            return GetModel(BlockType.Fwd1X1, modelIndex);
        if (SpecialModels.Find(type) is { } special)
            return special;
        if (Body != null && type is not (BlockType.Custom or BlockType.Custom_R))
            return Body;
        Log.Error($"{this} has no model assigned for BlockType {type}");
        return null;
    }

    public override string ToString() => Body?.Mesh ?? "A skin";
}

/// <summary>Look of the interface that goes with a skin.</summary>
public enum UiThemeId
{
    Default = 0,
    DarkSkin = 1,
}
