using System.Numerics;
using Raylib_cs;

namespace Tormel.Desktop.Rendering;

/// <summary>
/// The cells that blocks stand in, as a small texture with the slices side by side. The shader looks a little way
/// out of each surface and darkens it where that is inside a neighbour.
/// </summary>
public sealed unsafe class ContactShade : IDisposable
{
    const int LongestSide = 64;

    // Room for a single block at the origin, which is what the fields below say.
    byte[] cells = new byte[4 * 3 * 3];
    byte[] sent = [];
    Vector3 min;
    Vector3 max;
    (int X, int Y, int Z) count = (4, 3, 3);
    (int X, int Y, int Z) sentCount;
    uint texture;

    /// <summary>Middle and radius of the standing pile, with what waits in it.</summary>
    public Vector3 Center { get; private set; }
    public float Radius { get; private set; } = 4;

    /// <summary>Nothing stands there, nor waits inside.</summary>
    public bool IsGone { get; private set; } = true;

    /// <summary>No block stands in a cell.</summary>
    public bool IsEmpty { get; private set; } = true;

    /// <summary>Collects the cells, and takes out the blocks that are walled in on all sides.</summary>
    public void Update(FrameInstances instances, ModelLibrary models, Matrix4x4 toPile)
    {
        Measure(instances, models, toPile);
        Array.Clear(cells);
        foreach (var group in instances.Groups)
            if (Counts(group, models))
                foreach (ref readonly var instance in group.Instances)
                    Fill(instance, toPile);
        foreach (var group in instances.Groups)
            if (Counts(group, models))
                group.RemoveAll(instance => IsWalledIn(instance, toPile));
    }

    /// <summary>Hands the cells to the graphics card if any of them changed.</summary>
    public void Send()
    {
        if (texture == 0 || count != sentCount || !cells.AsSpan().SequenceEqual(sent))
            Upload();
    }

    public void Apply(ShaderProgram shader, Matrix4x4 toPile)
    {
        var origin = new Vector3(1.5f) - min;
        shader.SetTexture("cells", 11, texture);
        // Without cells the shader needn't look for neighbours.
        shader.Set("cellCount", IsEmpty ? default : new Vector3(count.X, count.Y, count.Z));
        shader.Set("toCells", toPile * Matrix4x4.CreateTranslation(origin));
    }

    public void Dispose()
    {
        if (texture != 0)
            Rlgl.UnloadTexture(texture);
    }

    /// <summary>A flying block would fill each cell that it happens to cross.</summary>
    static bool Counts(InstanceGroup group, ModelLibrary models) =>
        group is { Count: > 0, IsTranslucent: false, IsInPile: true }
        && models.Data(group.Model).FillsCell;

    void Measure(FrameInstances instances, ModelLibrary models, Matrix4x4 toPile)
    {
        var low = new Vector3(float.MaxValue);
        var high = new Vector3(float.MinValue);
        foreach (var group in instances.Groups)
        {
            if (!Counts(group, models))
                continue;
            foreach (ref readonly var instance in group.Instances)
            {
                var (first, last, weight) = Cells(instance, toPile);
                if (weight < byte.MaxValue)
                    continue;
                low = Vector3.Min(low, first);
                high = Vector3.Max(high, last);
            }
        }
        IsEmpty = low.X > high.X;
        Enclose(instances.Waiting, toPile, low, high);
        if (IsEmpty)
            return;
        high = Vector3.Min(high, low + new Vector3(LongestSide - 3));
        if ((low, high) == (min, max) && count.Z > 1)
            return;
        (min, max) = (low, high);
        // One empty cell all around keeps the slices apart.
        var size = high - low + new Vector3(3);
        // Rows of a texture begin at every fourth byte. Odd numbers keep its sides from being powers of two now and then:
        // some drivers translate each shader again for that.
        count = (((int)size.X + 3) & ~3, (int)size.Y | 1, (int)size.Z | 1);
        cells = new byte[count.X * count.Y * count.Z];
    }

    /// <summary>Light and haze are laid around all that belongs to the pile, not only around its last blocks.</summary>
    void Enclose(IReadOnlyList<Vector3> waiting, Matrix4x4 toPile, Vector3 low, Vector3 high)
    {
        foreach (var position in waiting)
        {
            var place = Vector3.Transform(position, toPile);
            low = Vector3.Min(low, place);
            high = Vector3.Max(high, place);
        }
        IsGone = low.X > high.X;
        if (IsGone)
            return;
        Radius = (high - low + Vector3.One).Length() / 2;
        var center = (low + high) / 2;
        Center = Matrix4x4.Invert(toPile, out var fromPile)
            ? Vector3.Transform(center, fromPile)
            : center;
    }

    void Fill(in Instance instance, Matrix4x4 toPile)
    {
        var (first, last, weight) = Cells(instance, toPile);
        if (weight == 0)
            return;
        first = Vector3.Max(first, min) - min + Vector3.One;
        last = Vector3.Min(last, max) - min + Vector3.One;
        for (var y = (int)first.Y; y <= (int)last.Y; y++)
        for (var z = (int)first.Z; z <= (int)last.Z; z++)
        for (var x = (int)first.X; x <= (int)last.X; x++)
        {
            ref var cell = ref cells[Index(x, y, z)];
            cell = Math.Max(cell, weight);
        }
    }

    // A block on its way out stops shading its neighbours within half a cell.
    static (Vector3 First, Vector3 Last, byte Weight) Cells(in Instance instance, Matrix4x4 toPile)
    {
        var size =
            new Vector3(instance.SizeAndArrow.X, instance.SizeAndArrow.Y, instance.SizeAndArrow.Z)
            - Vector3.One;
        var reach = new Vector3(
            Reach(instance.PlaceX, size),
            Reach(instance.PlaceY, size),
            Reach(instance.PlaceZ, size)
        );
        var position = Vector3.Transform(instance.Position, toPile);
        var first = position - reach / 2;
        var cell = new Vector3(MathF.Round(first.X), MathF.Round(first.Y), MathF.Round(first.Z));
        var off = Vector3.Abs(first - cell);
        var offset = MathF.Max(off.X, MathF.Max(off.Y, off.Z));
        var weight = Math.Clamp(1.25f - offset * 3, 0, 1);
        var last = cell + reach;
        return (
            cell,
            new(MathF.Round(last.X), MathF.Round(last.Y), MathF.Round(last.Z)),
            (byte)(weight * 255)
        );
    }

    static float Reach(Vector4 row, Vector3 size) =>
        MathF.Abs(row.X) * size.X + MathF.Abs(row.Y) * size.Y + MathF.Abs(row.Z) * size.Z;

    bool IsWalledIn(in Instance instance, Matrix4x4 toPile)
    {
        var (first, last, weight) = Cells(instance, toPile);
        var isInReach = Vector3.Min(first, max) == first;
        if (weight < byte.MaxValue || first != last || !isInReach)
            return false;
        var cell = first - min + Vector3.One;
        for (var y = -1; y <= 1; y++)
        for (var z = -1; z <= 1; z++)
        for (var x = -1; x <= 1; x++)
            if (cells[Index((int)cell.X + x, (int)cell.Y + y, (int)cell.Z + z)] < byte.MaxValue)
                return false;
        return true;
    }

    int Index(int x, int y, int z) => (y * count.Z + z) * count.X + x;

    void Upload()
    {
        var (width, height) = (count.X * count.Z, count.Y);
        fixed (byte* data = cells)
        {
            if (texture != 0 && sentCount == count)
                Rlgl.UpdateTexture(
                    texture,
                    0,
                    0,
                    width,
                    height,
                    PixelFormat.UncompressedGrayscale,
                    data
                );
            else
            {
                Dispose();
                texture = Rlgl.LoadTexture(
                    data,
                    width,
                    height,
                    PixelFormat.UncompressedGrayscale,
                    1
                );
                Textures.Smooth(texture);
            }
        }
        sent = [.. cells];
        sentCount = count;
    }
}
