/*
 * Builds a ball of coloured arrow blocks around the origin, with a camera that fits its size. The
 * constructor takes the cells from Ball, gives each a random kind through AddBlock and sets the
 * camera back according to the farthest cell. Blocks hang under one node and the camera under
 * another, so Turn swings the view around the pile without moving a block.
 */
using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

namespace Tormel.Scenes;

/// <summary>A pile of any size to look at and to measure the renderer with.</summary>
public sealed class SamplePile
{
    /// <summary>
    /// The index is the kind that AddBlock takes, 0 to 5, and ties an arrow direction to its
    /// colour.
    /// </summary>
    static readonly (Vector3 Direction, uint Color)[] kinds =
    [
        (Vector3.UnitX, 0xFFA41B),
        (-Vector3.UnitX, 0xFF5550),
        (Vector3.UnitY, 0x1C93FF),
        (-Vector3.UnitY, 0x7B57F5),
        (-Vector3.UnitZ, 0x12B886),
        (Vector3.UnitZ, 0xF2549B),
    ];

    readonly Node pile;
    readonly Node rig;
    readonly Node camera;
    /// <summary>
    /// The fixed seed gives the same kinds again for the same number of blocks, so pictures and
    /// measurements can be compared.
    /// </summary>
    readonly Random random = new(11);

    /// <param name="model">The body of all blocks.</param>
    public SamplePile(
        SceneTree scene,
        int blocks,
        string model = "block",
        Finish finish = Finish.Vinyl
    )
    {
        pile = scene.Create("pile");
        rig = scene.Create("rig");
        camera = new Node("camera", rig);
        scene.MainCamera = camera.Add<SceneCamera>();
        var far = 0f;
        foreach (var cell in Ball(blocks))
        {
            AddBlock(cell, random.Next(kinds.Length), model, finish);
            far = MathF.Max(far, cell.Length());
        }
        // The added 1 leaves room for the blocks' own extent and keeps the distance above zero for
        // a single block: 1 block gives 6.2, and 7 blocks, with far = 1, give 12.4.
        StandBack((far + 1) * 6.2f);
    }

    public void StandBack(float distance)
    {
        camera.LocalPosition = Vector3.Normalize(new(0.72f, 0.70f, -1)) * distance;
        // Aims at the origin before the camera is lowered by 2% of the distance. The other way
        // round, the aim would cancel the shift that moves the pile up a little in the picture.
        camera.LocalRotation = Rotations.Look(-camera.LocalPosition);
        camera.LocalPosition -= new Vector3(0, distance * 0.02f, 0);
    }

    /// <summary>
    /// Adds to the current rotation, so repeated calls accumulate.
    /// </summary>
    public void Turn(float degrees) => rig.LocalRotation *= Rotations.FromEuler(0, degrees, 0);

    public Node AddBlock(
        Vector3 position,
        int kind,
        string model = "block",
        Finish finish = Finish.Vinyl
    )
    {
        var block = new Node("block", pile) { LocalPosition = position };
        block.LocalRotation = Rotations.Look(kinds[kind].Direction);
        var renderer = block.Add<ModelRenderer>();
        renderer.Model = model;
        renderer.Finish = finish;
        renderer.Color = Color.Hex(kinds[kind].Color);
        renderer.HasArrow = true;
        return block;
    }

    /// <summary>Seven blocks on a corner, as a sample of one look.</summary>
    public void AddCluster(Vector3 corner, string model, Finish finish)
    {
        for (var i = 0; i < 7; i++)
        {
            // The bits of i choose the cell in a 2 × 2 × 2 cube: 0 gives (0, 0, 1) and 6 gives (0,
            // 1, 0). The cell left out, 7, would be (1, 1, 0), the corner towards the unturned
            // camera, so the inside of the cluster shows.
            var cell = new Vector3(i & 1, i >> 2 & 1, 1 - (i >> 1 & 1));
            AddBlock(corner + cell, i % kinds.Length, model, finish);
        }
    }

    public void Remove()
    {
        pile.Destroy();
        rig.Destroy();
    }

    // The cells nearest to the middle.
    static IEnumerable<Vector3> Ball(int count)
    {
        // The cube from -reach to reach holds more cells than needed, so Take can fill the count:
        // 7 blocks give a reach of 2 and 125 cells to choose from.
        var reach = (int)MathF.Ceiling(MathF.Cbrt(count));
        var cells = new List<Vector3>();
        for (var x = -reach; x <= reach; x++)
        for (var y = -reach; y <= reach; y++)
        for (var z = -reach; z <= reach; z++)
            cells.Add(new(x, y, z));
        // The small share of X breaks ties between equally distant cells in favour of lower X:
        // after the origin comes (-1, 0, 0) with 0.99. Cells still equal keep the order of the
        // loops.
        return cells.OrderBy(static c => c.LengthSquared() + c.X * 0.01f).Take(count);
    }
}
