namespace Tormel.Game.Blocks.Looks;

/// <summary>A model and what it is made of.</summary>
/// <param name="Mesh">Name of its shapes, a file in `content/models/`.</param>
public sealed record ModelAsset(string Mesh, Finish Finish = Finish.Vinyl)
{
    public override string ToString() => Mesh;
}
