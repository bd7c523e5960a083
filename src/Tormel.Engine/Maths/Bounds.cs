/*
 * Keeps a box as middle and size, and grows it by working out its corners and going back through
 * FromMinMax.
 */
using System.Numerics;

namespace Tormel.Engine.Maths;

/// <summary>An upright box, given by its middle and its whole size.</summary>
public readonly record struct Bounds(Vector3 Center, Vector3 Size)
{
    public Vector3 Extents => Size / 2;
    public Vector3 Min => Center - Size / 2;
    public Vector3 Max => Center + Size / 2;

    public static Bounds FromMinMax(Vector3 min, Vector3 max) => new((min + max) / 2, max - min);

    /// <summary>
    /// Points on the faces count as inside, since clamping to a corner leaves them unchanged.
    /// </summary>
    public bool Contains(Vector3 p) => Vector3.Max(p, Min) == p && Vector3.Min(p, Max) == p;

    public Bounds Encapsulate(Vector3 p) => FromMinMax(Vector3.Min(Min, p), Vector3.Max(Max, p));

    public Bounds Encapsulate(Bounds b) =>
        FromMinMax(Vector3.Min(Min, b.Min), Vector3.Max(Max, b.Max));
}
