using Tormel.Game.Blocks.Effects;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Blocks.Looks;

/// <summary>The look of the block: what the skins, its type and its feature make of it.</summary>
public partial class BlockView
    : IBlockTypeListener,
        IAnySkinSelectedListener,
        IForcedColorListener,
        IForcedColorRemovedListener
{
    static readonly List<IColorableBlock> colorable = [];

    /// <summary>Builds the body anew for the selected skins and the colours of the level.</summary>
    public virtual void UpdateBlocks()
    {
        var (game, block) = (Contexts.game, LinkedEntity);
        if (game.isLevelComplete || game.isLevelFailed)
            return;
        Finish(complete: true);
        if (TormelUtil.GetSelectedBlockSkinData(Contexts)?.BlockModels is { } models)
        {
            var bounds = game.levelBounds.Value;
            var level = TormelUtil.GetLevelColorIndex(Contexts);
            Visuals.UpdateModel(
                models,
                block.blockType.Value,
                TormelUtil.InverseLerpV3(bounds.Min, bounds.Max, block.orientation.Position),
                block.orientation.Rotation,
                level + (block.hasEndlessLayer ? block.endlessLayer.Value : 0),
                block.hasModelIndex ? block.modelIndex.Value : -1,
                TormelUtil.GetSelectedTrailSkinData(Contexts)?.TrailPrefab
            );
            if (models.Events is { } events)
                Visuals.InstantiatedModel!.Add(
                    new BlockEvents(Scope, block, events, Visuals.Node, Visuals.Color)
                );
        }
        else
            Log.Error("Unable to load Model.. no skin assigned");
        if (block.hasForcedColor)
            ChangeColor(block.forcedColor.Value);
    }

    public void ChangeColor(Color color)
    {
        Visuals.ArrowStyle = LinkedEntity.isColorReactionBlock
            ? ArrowStyle.Hollow
            : ArrowStyle.Full;
        colorable.Clear();
        Node.CollectInChildren(colorable, includeInactive: true);
        foreach (var part in colorable)
            part.SetColor(color);
    }

    public void OnBlockType(GameEntity entity, BlockType value) => UpdateBlocks();

    public void OnAnySkinSelected(GameEntity entity, string type, string id, string method)
    {
        if (type is SkinType.Blocks or SkinType.Trails && !LinkedEntity.isUnskinnableBlock)
            UpdateBlocks();
    }

    public void OnForcedColor(GameEntity entity, Color value) => ChangeColor(value);

    public void OnForcedColorRemoved(GameEntity entity) => ChangeColor(Visuals.Color);
}
