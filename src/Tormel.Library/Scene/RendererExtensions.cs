namespace Tormel.Library.Scene;

/// <summary>What several renderers are to have in common; what is null stays as it is.</summary>
public sealed record MaterialPropertyBlock
{
    public Color? Color { get; init; }
    public Color? Flash { get; init; }
    public float? Alpha { get; init; }
}

public static class RendererExtensions
{
    public static void SetPropertyBlock(
        this IEnumerable<ModelRenderer> renderers,
        MaterialPropertyBlock block
    )
    {
        foreach (var renderer in renderers)
        {
            renderer.Color = block.Color ?? renderer.Color;
            renderer.Flash = block.Flash ?? renderer.Flash;
            renderer.Alpha = block.Alpha ?? renderer.Alpha;
        }
    }
}
