namespace Tormel.Desktop.Rendering.Models;

/// <summary>Drums, cones and prisms: an outline turned about the y axis, with rounded rims.</summary>
public static class DrumShape
{
    public static void Add(MeshBuilder mesh, ModelPart part, int detail)
    {
        var half = part.Size / 2;
        var outline = Outline(half.Y, part.Top, part.Round, half.X, detail);
        var flat = part.Sides > 0;
        // Wide discs need more sides to look as round.
        var sides = flat ? part.Sides : (detail * 6 + 4) * (half.X > 1 ? 3 : 1);
        for (var side = 0; side < sides; side++)
        {
            var first = mesh.Vertices.Length;
            for (var edge = 0; edge < 2; edge++)
            {
                // The first flat side faces along the x axis.
                var angle = (side + edge - (flat ? 0.5f : 0)) * MathF.Tau / sides;
                var facing = flat ? side * MathF.Tau / sides : angle;
                foreach (var (radius, y, slope) in outline)
                    mesh.Point(
                        new(
                            MathF.Cos(angle) * radius * half.X,
                            y,
                            MathF.Sin(angle) * radius * half.Z
                        ),
                        new(
                            MathF.Cos(facing) * MathF.Cos(slope),
                            MathF.Sin(slope),
                            MathF.Sin(facing) * MathF.Cos(slope)
                        )
                    );
            }
            mesh.Grid(first, 2, outline.Count);
        }
    }

    // From the middle of the foot to the middle of the top: radius as a share, height, angle of the normal.
    static List<(float Radius, float Y, float Slope)> Outline(
        float halfHeight,
        float top,
        float round,
        float width,
        int detail
    )
    {
        var edge = MathF.Min(round, halfHeight) / width;
        var lean = MathF.Atan2((1 - top) * width, halfHeight * 2);
        var points = new List<(float, float, float)> { (0, -halfHeight, -MathF.PI / 2) };
        AddRim(points, 1, -1);
        AddRim(points, top, 1);
        points.Add((0, halfHeight, MathF.PI / 2));
        return points;

        void AddRim(List<(float, float, float)> outline, float radius, int end)
        {
            var rim = MathF.Min(edge, radius);
            var (from, to) = end < 0 ? (-MathF.PI / 2, lean) : (lean, MathF.PI / 2);
            for (var step = 0; step <= detail; step++)
            {
                var slope = from + (to - from) * step / detail;
                outline.Add(
                    (
                        radius - rim + rim * MathF.Cos(slope),
                        end * (halfHeight - rim * width) + rim * width * MathF.Sin(slope),
                        slope
                    )
                );
            }
        }
    }
}
