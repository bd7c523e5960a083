using System.Numerics;

namespace Tormel.Desktop.Rendering.Models;

/// <summary>Says what lies inside a part of a model, where nobody sees it. All shapes bulge outwards.</summary>
sealed class Cover
{
    /// <summary>What just touches the surface counts as seen.</summary>
    const float Skin = 0.002f;

    readonly ModelPart part;
    readonly Matrix4x4 toPart;

    public Cover(ModelPart part, Matrix4x4 placement)
    {
        this.part = part;
        Matrix4x4.Invert(placement, out toPart);
    }

    public bool Hides(Vector3 a, Vector3 b, Vector3 c) => IsInside(a) && IsInside(b) && IsInside(c);

    bool IsInside(Vector3 point)
    {
        var p = Vector3.Abs(Vector3.Transform(point, toPart));
        var half = part.Size / 2 - new Vector3(Skin);
        if (p.X > half.X || p.Y > half.Y || p.Z > half.Z)
            return false;
        var round = MathF.Min(part.Round, MathF.Min(half.X, MathF.Min(half.Y, half.Z)));
        var over = Vector3.Max(p - (half - new Vector3(round)), Vector3.Zero);
        return part.Shape switch
        {
            PartShape.Box => over.LengthSquared() < round * round,
            PartShape.Cut => over.X + over.Y + over.Z < round,
            PartShape.Pillow => IsInPillow(p / half),
            _ => false,
        };
    }

    bool IsInPillow(Vector3 p)
    {
        var power = 2 / MathF.Max(0.1f, part.Round);
        return MathF.Pow(p.X, power) + MathF.Pow(p.Y, power) + MathF.Pow(p.Z, power) < 0.97f;
    }
}
