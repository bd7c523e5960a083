namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>A little world that is filled with paint.</summary>
public sealed record Diorama
{
    /// <summary>Key of its name in the texts.</summary>
    public string Name { get; init; } = "";

    /// <summary>The island that all stands on. Models are files in `content/models/toys/`.</summary>
    public string Ground { get; init; } = "";

    /// <summary>In the order in which they are filled.</summary>
    public IReadOnlyList<DioramaBuilding> Buildings { get; init; } = [];
}

/// <summary>A thing on an island, in cells from its middle.</summary>
public record DioramaToy
{
    public string Model { get; init; } = "";
    public float X { get; init; }
    public float Z { get; init; }

    /// <summary>Degrees to the right.</summary>
    public float Turn { get; init; }
    public float Scale { get; init; } = 1;
}

public sealed record DioramaBuilding : DioramaToy
{
    /// <summary>What the paint has to climb, before it is scaled.</summary>
    public float Height { get; init; }

    /// <summary>What springs up around it once it is full.</summary>
    public IReadOnlyList<DioramaToy> Toys { get; init; } = [];
}
