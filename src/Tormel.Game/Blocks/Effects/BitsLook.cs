using Tormel.Game.Blocks.Looks;

namespace Tormel.Game.Blocks.Effects;

/// <summary>Small things that fly about for a moment: sparks, petals, splinters.</summary>
/// <param name="Size">In cells.</param>
/// <param name="Seconds">How long each is seen.</param>
/// <param name="Speed">Cells a second at the start.</param>
/// <param name="Weight">How strongly gravity pulls them, 1 like a stone; those below zero rise.</param>
/// <param name="Colors">One of them for each; none = the colour of what they come from.</param>
/// <param name="Points">They point to where they fly, like darts.</param>
/// <param name="Body">Cells across of what falls apart into them: they begin all over it and at their full size.</param>
public sealed record BitsLook(
    ModelAsset Model,
    int Count,
    float Size = 0.12f,
    float Seconds = 0.5f,
    float Speed = 3,
    float Weight = 0.6f,
    Color[]? Colors = null,
    bool Points = false,
    float Body = 0
)
{
    const string Figures = "bits/";

    /// <summary>Hearts, notes and the like turn their front to the player; splinters tumble.</summary>
    public bool HasFront { get; } = Model.Mesh.StartsWith(Figures, StringComparison.Ordinal);
}
