namespace Tormel.Game.Blocks.Looks;

public sealed class ColoredBlockMesh(ModelRenderer renderer) : Behaviour, IColorableBlock
{
    public ModelRenderer Renderer { get; } = renderer;

    public void SetColor(Color color)
    {
        if (Enabled)
            Renderer.Color = color;
    }
}
