using System.Numerics;
using Tormel.Engine.Scene;

namespace Tormel.Desktop.Rendering.Models;

/// <summary>A model as designers write it down: a list of simple shapes.</summary>
public sealed record ModelData
{
    public ModelPart[] Parts { get; set; } = [];

    /// <summary>Standing models take a cell of the pile and shade the blocks around them.</summary>
    public bool FillsCell { get; set; }

    /// <summary>Its sides run into each other, so what is painted on them has less room.</summary>
    internal bool IsBall { get; private set; }

    /// <summary>The parts that have a finish of their own, whatever the renderer chooses: their name and the finish.</summary>
    internal (string Part, Finish Finish)[] OwnFinishes { get; private set; } = [];

    internal ModelData Named(string name)
    {
        IsBall =
            FillsCell
            && Parts.Any(static part =>
                part is { Shape: PartShape.Pillow, Size.X: > 0.9f, Round: > 0.8f }
            );
        OwnFinishes =
        [
            .. Parts
                .Select(static part => part.Finish)
                .OfType<Finish>()
                .Distinct()
                .Select(finish => ($"{name}@{finish}", finish)),
        ];
        return this;
    }

    /// <summary>How a toy is photographed for the interface.</summary>
    public ToyView View { get; set; } = new();
}

public enum PartShape
{
    /// <summary>A box with rounded edges; a radius of half its size makes a ball.</summary>
    Box,

    /// <summary>A box that bulges on all sides.</summary>
    Pillow,

    /// <summary>A box with flat cuts along edges and corners, like a gem.</summary>
    Cut,

    /// <summary>Round about the y axis; with few sides it becomes a prism, with a small top a cone.</summary>
    Drum,
}

/// <summary>One shape of a model. Sizes are in cells, turns in degrees, x right, y up, z away.</summary>
public sealed record ModelPart
{
    public PartShape Shape { get; set; }
    public Vector3 At { get; set; }
    public Vector3 Size { get; set; } = Vector3.One;
    public Vector3 Turn { get; set; }

    /// <summary>Radius of the edges, or depth of the cuts.</summary>
    public float Round { get; set; } = 0.05f;

    /// <summary>Sides of a drum; 0 makes it round.</summary>
    public int Sides { get; set; }

    /// <summary>Width of a drum's top as a share of its foot.</summary>
    public float Top { get; set; } = 1;
    public string Color { get; set; } = "FFFFFF";

    /// <summary>Seen from within only: a backdrop for what stands inside.</summary>
    public bool Inside { get; set; }

    /// <summary>What this part is made of, whatever the rest is.</summary>
    public Finish? Finish { get; set; }

    /// <summary>Takes the colour of the renderer on top of its own.</summary>
    public bool Tinted { get; set; }
}

/// <summary>The camera of a toy's picture: what it sees is <see cref="Size"/> cells high.</summary>
public sealed record ToyView
{
    public float Size { get; set; } = 1.6f;

    /// <summary>Height of the picture's middle.</summary>
    public float Middle { get; set; } = 0.5f;

    /// <summary>Degrees that the camera stands to the side of the toy's front, and above it.</summary>
    public float Side { get; set; } = -45;
    public float Above { get; set; } = 34;

    /// <summary>Strength of the shade that it throws on the floor; 0 for toys that float.</summary>
    public float Floor { get; set; }

    /// <summary>Width and height of the picture in pixels.</summary>
    public int Pixels { get; set; } = 512;
}
