using System.Numerics;
using System.Runtime.Intrinsics;

namespace Tormel.Engine.Scene;

/// <summary>
/// All enabled colliders of a scene. A ray first passes the balls around them, eight at a time; only the boxes
/// whose ball it meets are looked at closely. A collider that moved is measured again at the next question.
/// </summary>
public sealed class Colliders
{
    const int Lanes = 8;

    readonly List<BoxCollider> moved = [];
    BoxCollider?[] colliders = new BoxCollider?[Lanes];
    Matrix4x4[] toBox = new Matrix4x4[Lanes];
    float[] x = new float[Lanes];
    float[] y = new float[Lanes];
    float[] z = new float[Lanes];

    // Squared radius of the ball; negative where nothing can be hit.
    float[] reach = new float[Lanes];

    public int Count { get; private set; }

    /// <summary>
    /// The nearest hit within a distance. A box that the ray starts in isn't hit: the camera may stand in a pile.
    /// </summary>
    public bool Ray(Ray ray, out Hit nearest, float distance = 1000)
    {
        Measure();
        var origin = ray.Origin;
        var direction = Vector3.Normalize(ray.Direction);
        var found = -1;
        for (var first = 0; first < Count; first += Lanes)
        {
            var near = BallsMet(first, origin, direction);
            for (; near != 0; near &= near - 1)
            {
                var index = first + BitOperations.TrailingZeroCount(near);
                if (EntersBox(toBox[index], origin, direction, out var entry) && entry <= distance)
                {
                    distance = entry;
                    found = index;
                }
            }
        }
        nearest =
            found < 0 ? default : new(colliders[found]!, origin + direction * distance, distance);
        return found >= 0;
    }

    /// <summary>
    /// Every collider that an upright box meets on its way, nearest first. The point of a hit is where the middle
    /// of the box is when they touch.
    /// </summary>
    public void BoxAll(
        Vector3 center,
        Vector3 half,
        Vector3 direction,
        float distance,
        List<Hit> hits
    )
    {
        Measure();
        hits.Clear();
        direction = Vector3.Normalize(direction);
        var ownReach = half.Length();
        for (var i = 0; i < Count; i++)
        {
            var away = new Vector3(x[i], y[i], z[i]) - center;
            var along = Math.Clamp(Vector3.Dot(away, direction), 0, distance);
            var farthest = ownReach + MathF.Sqrt(Math.Max(0, reach[i]));
            if (reach[i] < 0 || (away - direction * along).LengthSquared() > farthest * farthest)
                continue;
            var collider = colliders[i]!;
            var entry = BoxSweep.Meets(half, direction, distance, away, collider.ToWorld);
            if (entry is { } met)
                hits.Add(new(collider, center + direction * met, met));
        }
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    internal void Add(BoxCollider collider)
    {
        if (Count == colliders.Length)
            Grow();
        collider.Index = Count++;
        colliders[collider.Index] = collider;
        reach[collider.Index] = -1;
        Remeasure(collider);
    }

    internal void Remove(BoxCollider collider)
    {
        var hole = collider.Index;
        var last = --Count;
        colliders[hole] = colliders[last];
        colliders[hole]!.Index = hole;
        Forget(collider);
        (toBox[hole], x[hole], y[hole], z[hole], reach[hole]) = (
            toBox[last],
            x[last],
            y[last],
            z[last],
            reach[last]
        );
        colliders[last] = null;
        reach[last] = -1;
        collider.Index = -1;
    }

    internal void Remeasure(BoxCollider collider)
    {
        collider.MovedIndex = moved.Count;
        moved.Add(collider);
    }

    /// <summary>Where nobody ever asks for a hit, as while the bot plays, the gone ones would pile up.</summary>
    void Forget(BoxCollider collider)
    {
        if (!collider.HasMoved)
            return;
        var last = moved[^1];
        moved[last.MovedIndex = collider.MovedIndex] = last;
        moved.RemoveAt(moved.Count - 1);
        collider.MovedIndex = -1;
    }

    void Measure()
    {
        foreach (var collider in moved)
        {
            collider.MovedIndex = -1;
            Measure(collider.Index, collider.ToWorld);
        }
        moved.Clear();
    }

    void Measure(int index, in Matrix4x4 toWorld)
    {
        (x[index], y[index], z[index]) = (toWorld.M41, toWorld.M42, toWorld.M43);
        // Something squeezed to nothing, as a block before it appears, can't be hit.
        if (!Matrix4x4.Invert(toWorld, out toBox[index]))
        {
            reach[index] = -1;
            return;
        }
        var a = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13) / 2;
        var b = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23) / 2;
        var c = new Vector3(toWorld.M31, toWorld.M32, toWorld.M33) / 2;
        var corner = Math.Max(
            Math.Max((a + b + c).LengthSquared(), (a + b - c).LengthSquared()),
            Math.Max((a - b + c).LengthSquared(), (a - b - c).LengthSquared())
        );
        reach[index] = corner * 1.0001f;
    }

    /// <summary>One bit for each of eight balls that the line of a ray meets.</summary>
    uint BallsMet(int first, Vector3 origin, Vector3 direction)
    {
        var awayX = Vector256.Create(x, first) - Vector256.Create(origin.X);
        var awayY = Vector256.Create(y, first) - Vector256.Create(origin.Y);
        var awayZ = Vector256.Create(z, first) - Vector256.Create(origin.Z);
        var along = awayX * direction.X + awayY * direction.Y + awayZ * direction.Z;
        awayX -= along * direction.X;
        awayY -= along * direction.Y;
        awayZ -= along * direction.Z;
        var beside = awayX * awayX + awayY * awayY + awayZ * awayZ;
        return Vector256
            .LessThanOrEqual(beside, Vector256.Create(reach, first))
            .ExtractMostSignificantBits();
    }

    /// <summary>Where a ray enters the cube of size 1 that stands for a box.</summary>
    static bool EntersBox(in Matrix4x4 toBox, Vector3 origin, Vector3 direction, out float entry)
    {
        var start = Vector3.Transform(origin, toBox);
        // A hair more than nothing, so that a ray along the seam of two boxes hits one of them.
        var course = Vector3.TransformNormal(direction, toBox) + new Vector3(1e-12f);
        var one = (new Vector3(-0.5f) - start) / course;
        var other = (new Vector3(0.5f) - start) / course;
        var enters = Vector3.Min(one, other);
        var leaves = Vector3.Max(one, other);
        entry = Math.Max(enters.X, Math.Max(enters.Y, enters.Z));
        return entry >= 0 && entry <= Math.Min(leaves.X, Math.Min(leaves.Y, leaves.Z));
    }

    void Grow()
    {
        var size = colliders.Length * 2;
        Array.Resize(ref colliders, size);
        Array.Resize(ref toBox, size);
        Array.Resize(ref x, size);
        Array.Resize(ref y, size);
        Array.Resize(ref z, size);
        Array.Resize(ref reach, size);
        reach.AsSpan(Count).Fill(-1);
    }
}
