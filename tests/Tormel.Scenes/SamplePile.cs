using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

namespace Tormel.Scenes;

/// <summary>A pile of any size to look at and to measure the renderer with; it turns when asked.</summary>
public sealed class SamplePile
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

    readonly Node pile;
    readonly Node rig;

    public SamplePile(SceneTree scene, int blocks)
    {
        pile = scene.Create("pile");
        rig = scene.Create("rig");
        var far = 0f;
        var random = new Random(11);
        foreach (var cell in Ball(blocks))
        {
            AddBlock(cell, random.Next(6));
            far = MathF.Max(far, cell.Length());
        }
        AddCamera(scene, (far + 1) * 6.2f);
    }

    public void Turn(float degrees) =>
        rig.LocalRotation *= Quaternion.CreateFromAxisAngle(
            Vector3.UnitY,
            degrees * MathF.PI / 180
        );

    public void Remove()
    {
        pile.Destroy();
        rig.Destroy();
    }

    void AddCamera(SceneTree scene, float distance)
    {
        var camera = new Node("camera", rig);
        camera.LocalPosition = Vector3.Normalize(new(0.72f, 0.70f, -1)) * distance;
        camera.LocalRotation = Rotations.Look(-camera.LocalPosition);
        camera.LocalPosition -= new Vector3(0, distance * 0.02f, 0);
        scene.MainCamera = camera.Add<SceneCamera>();
    }

    void AddBlock(Vector3 position, int direction)
    {
        var block = new Node("block", pile) { LocalPosition = position };
        block.LocalRotation = Rotations.Look(directions[direction]);
        var model = block.Add<ModelRenderer>();
        model.Color = Color.Hex(colors[direction]);
        model.HasArrow = true;
    }

    // The cells nearest to the middle.
    static IEnumerable<Vector3> Ball(int count)
    {
        var reach = (int)MathF.Ceiling(MathF.Cbrt(count));
        var cells = new List<Vector3>();
        for (var x = -reach; x <= reach; x++)
        for (var y = -reach; y <= reach; y++)
        for (var z = -reach; z <= reach; z++)
            cells.Add(new(x, y, z));
        return cells.OrderBy(static c => Vector3.Abs(c).LengthSquared() + c.X * 0.01f).Take(count);
    }
}
