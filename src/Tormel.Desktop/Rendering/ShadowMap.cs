using System.Numerics;
using Raylib_cs;

namespace Tormel.Desktop.Rendering;

/// <summary>How far the light reaches, seen from the light.</summary>
public sealed class ShadowMap : IDisposable
{
    // Blocks that lie closer than this don't shade each other: the contact shade does that, more softly.
    const float BiasInCells = 0.05f;
    const float SpreadInCells = 0.0176f;
    const float LiftInCells = 0.03f;

    readonly ShaderProgram shader = new("shadow.vert", "shadow.frag");
    uint framebuffer;
    uint depth;
    uint colors;
    int size;
    float radius = 6;
    Matrix4x4 lightView;

    /// <param name="onlyStanding">What flies by throws no shadow.</param>
    public void Draw(
        FrameInstances instances,
        ModelLibrary models,
        Vector3 center,
        float pileRadius,
        Vector3 light,
        int wantedSize,
        bool onlyStanding = false
    )
    {
        Resize(wantedSize);
        radius = MathF.Max(pileRadius + 0.5f, 3);
        lightView = ViewFrom(center, light, radius);
        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(0, 0, size, size);
        GraphicsState.Solid();
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(false, false, false, false);
        shader.Use();
        shader.Set("lightView", lightView);
        foreach (var group in instances.Groups)
            if (group is { Count: > 0, IsTranslucent: false } && (group.IsInPile || !onlyStanding))
                models.Mesh(group.Model, 1).Draw(instances.Buffer, group.First, group.Count);
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.DisableFramebuffer();
    }

    public void Apply(ShaderProgram target, int reach)
    {
        var texelsPerCell = size / (radius * 2);
        target.SetTexture("shadowMap", 10, depth);
        target.Set("lightView", lightView);
        target.Set("shadowLift", LiftInCells);
        target.Set("shadowBias", BiasInCells / (radius * 4));
        target.Set("shadowSpread", MathF.Max(1, SpreadInCells * texelsPerCell));
        target.Set("shadowReach", reach);
    }

    public void Dispose()
    {
        shader.Dispose();
        Release();
    }

    static Matrix4x4 ViewFrom(Vector3 center, Vector3 light, float radius)
    {
        var turn = CameraView.LookingAlong(-light);
        turn.Translation = center;
        Matrix4x4.Invert(turn, out var view);
        return view * Matrix4x4.CreateScale(1 / radius, 1 / radius, 1 / (radius * 2));
    }

    unsafe void Resize(int wanted)
    {
        if (wanted == size)
            return;
        Release();
        size = wanted;
        framebuffer = Rlgl.LoadFramebuffer();
        depth = Rlgl.LoadTextureDepth(size, size, false);
        Rlgl.FramebufferAttach(
            framebuffer,
            depth,
            FramebufferAttachType.Depth,
            FramebufferAttachTextureType.Texture2D,
            0
        );
        // Nothing draws there, but without it a driver that knows no more than OpenGL 3.3 refuses the whole map.
        colors = Rlgl.LoadTexture(null, size, size, PixelFormat.UncompressedGrayscale, 1);
        Rlgl.FramebufferAttach(
            framebuffer,
            colors,
            FramebufferAttachType.ColorChannel0,
            FramebufferAttachTextureType.Texture2D,
            0
        );
    }

    void Release()
    {
        if (size == 0)
            return;
        Rlgl.UnloadFramebuffer(framebuffer);
        Rlgl.UnloadTexture(depth);
        Rlgl.UnloadTexture(colors);
        size = 0;
    }
}
