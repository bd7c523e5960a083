using Tormel.Game.Features.Modes.Framework.Visuals;

namespace Tormel.Game.Features.Modes.ColoredBlocks;

/// <summary>Has the colour that it counts for, and that colour's body.</summary>
[ViewAsset("ColoredBlock")]
sealed class ColoredBlockView : DressedBlockView, IColorModeBlockColorListener
{
    Color? Kind =>
        LinkedEntity.hasColorModeBlockColor ? LinkedEntity.colorModeBlockColor.Value.Color : null;

    protected override string Model => Kind is { } color ? KindLooks.ModelFor(color) : base.Model;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IColorModeBlockColorListener>(this, entity);
    }

    protected override void Dress()
    {
        Body.HasArrow = true;
        Body.Color = Kind ?? Paper;
    }

    public void OnColorModeBlockColor(GameEntity entity, ObjectiveColor value) => UpdateBlocks();
}
