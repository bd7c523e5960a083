using System.Numerics;
using Tormel.Desktop.Rendering;
using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

namespace Tormel.Desktop.Demo;

/// <summary>A pile of blocks to turn with the mouse.</summary>
public sealed class DemoPile : Behaviour
{
    static readonly Vector3[] directions =
    [
        Vector3.UnitX,
        -Vector3.UnitX,
        Vector3.UnitY,
        -Vector3.UnitY,
        -Vector3.UnitZ,
        Vector3.UnitZ,
    ];

    static readonly uint[] colors = [0xFFA41B, 0xFF5550, 0x1C93FF, 0x7B57F5, 0x12B886, 0xF2549B];

    Node rig = null!;

    public static void Add(Host host)
    {
        var root = host.Scene.Create("pile");
        root.Add<DemoPile>();
    }

    protected override void OnCreate()
    {
        rig = Host.Current.Scene.Create("rig");
        var eye = new Node("camera", rig);
        var middle = new Vector3(0, -0.55f, 0);
        eye.LocalPosition = middle + Vector3.Normalize(new(0.72f, 0.70f, -1)) * 26;
        eye.LocalRotation = Quaternion.CreateFromRotationMatrix(
            CameraView.LookingAlong(middle - eye.LocalPosition)
        );
        Host.Current.Scene.MainCamera = eye.Add<SceneCamera>();
        Build();
    }

    protected override void OnUpdate()
    {
        var pointer = Host.Current.Pointer;
        if (!pointer.Held)
            return;
        var (right, up) = (rig.Right, rig.Up);
        rig.LocalRotation =
            Quaternion.CreateFromAxisAngle(up, pointer.Delta.X * 0.004f)
            * Quaternion.CreateFromAxisAngle(right, -pointer.Delta.Y * 0.004f)
            * rig.LocalRotation;
    }

    void Build()
    {
        var random = new Random(11);
        var cells = new HashSet<(int X, int Y, int Z)>();
        for (var x = -3; x <= 3; x++)
        for (var y = -3; y <= 3; y++)
        for (var z = -3; z <= 3; z++)
        {
            var far = Math.Max(Math.Abs(x), Math.Max(Math.Abs(y), Math.Abs(z)));
            var core = far <= 2 && Math.Abs(x) + Math.Abs(y) + Math.Abs(z) <= 5;
            if (core || Math.Abs(y) == 3 && Math.Abs(x) + Math.Abs(z) <= 1)
                cells.Add((x, y, z));
        }
        foreach (var cell in cells.ToArray())
            if (
                Math.Max(Math.Abs(cell.X), Math.Max(Math.Abs(cell.Y), Math.Abs(cell.Z))) >= 2
                && random.Next(9) == 0
            )
                cells.Remove(cell);
        foreach (var cell in new[] { (2, 1, 2), (2, 2, 2), (1, 2, 2), (2, 0, 2) })
            cells.Remove(cell);
        foreach (var (x, y, z) in cells)
            AddBlock(new(x, y, -z), random.Next(6));
        AddBlock(new(5.7f, 1, -2), 0).Add<TrailRenderer>();
    }

    Node AddBlock(Vector3 position, int direction)
    {
        var block = new Node("block", Node) { LocalPosition = position };
        block.LocalRotation = Facing(directions[direction]);
        var model = block.Add<ModelRenderer>();
        model.Color = Color.Hex(colors[direction]);
        model.HasArrow = true;
        return block;
    }

    static Quaternion Facing(Vector3 direction)
    {
        if (direction == Vector3.UnitZ)
            return Quaternion.Identity;
        if (direction == -Vector3.UnitZ)
            return Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
        var axis = Vector3.Normalize(Vector3.Cross(Vector3.UnitZ, direction));
        return Quaternion.CreateFromAxisAngle(axis, MathF.PI / 2);
    }
}
