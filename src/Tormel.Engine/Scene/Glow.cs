using System.Numerics;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Scene;

/// <summary>Light that one thing throws on the glowing ones around it.</summary>
/// <param name="Size">Of the thing, in cells along the axes of the world.</param>
public readonly record struct Glow(Vector3 Place, Vector3 Size, Color Color, float Brightness);
