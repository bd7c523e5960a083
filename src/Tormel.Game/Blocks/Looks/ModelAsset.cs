namespace Tormel.Game.Blocks.Looks;

/// <summary>A model and what it is made of.</summary>
/// <param name="Mesh">Name of its shapes, a file in `content/models/`.</param>
public sealed record ModelAsset(string Mesh, Finish Finish = Finish.Vinyl)
{
    /// <summary>Painted on every side.</summary>
    public SurfaceSign? Sign { get; init; }

    /// <summary>It looks the same in every skin.</summary>
    public bool HasOwnColors { get; init; }

    /// <summary>Takes the place of the colour that the skin would give it.</summary>
    public Color? Color { get; init; }

    public override string ToString() => Mesh;
}
