using System.Numerics;
using Raylib_cs;
using Tormel.Engine.Scene;

namespace Tormel.Desktop.Rendering;

/// <summary>
/// Drivers translate a shader when something is first drawn with it, anew for each way of blending, and that can take
/// longer than many frames. One pixel of each kind is drawn while the first blocks fall into place, so that nobody waits
/// for the first ice block in the middle of a game.
/// </summary>
sealed class FirstUses(ModelPass pass, SignSheet signs) : IDisposable
{
    static readonly (Finish Finish, bool IsTranslucent)[] kinds =
    [
        (Finish.Ice, false),
        (Finish.Vinyl, true),
        (Finish.Ice, true),
        (Finish.Glow, false),
    ];

    /// <summary>They stand on golden blocks, locks and keys.</summary>
    static readonly string[] blockSigns =
    [
        "icon:glint",
        "icon:star-plain",
        "icon:lock",
        "icon:unlock",
        "icon:key",
    ];

    readonly FrameInstances instances = new();
    int used;

    /// <summary>Draws the next kind into the corner of the picture that is open, if one is left.</summary>
    public void DrawNext(Action<ShaderProgram> setUp)
    {
        if (used > kinds.Length)
            return;
        if (used == kinds.Length)
        {
            used++;
            // The first one also makes the sheet, which the next picture hands over.
            foreach (var sign in blockSigns)
                signs.Find(sign);
            return;
        }
        var (finish, isTranslucent) = kinds[used++];
        Instance block = default;
        block.Place(Matrix4x4.Identity);
        block.SizeAndArrow = new(1, 1, 1, 0);
        instances.Clear();
        instances.Group("block", finish, isTranslucent).Add(block, 0);
        instances.Send();
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(0, 0, 1, 1);
        pass.Draw(instances, detail: 1, setUp);
    }

    public void Dispose() => instances.Dispose();
}
