using System.Numerics;
using Raylib_cs;

namespace Tormel.Desktop.Rendering;

/// <summary>Draws models with their light, arrows and finishes into the picture that is open.</summary>
public sealed class ModelPass(ModelLibrary models) : IDisposable
{
    public ShaderProgram Shader { get; } = new("model.vert", "model.frag");

    public void Begin(CameraView view, SkyData sky, Vector3 center, float radius)
    {
        Shader.Use();
        Shader.Set("viewProjection", view.ViewProjection);
        Shader.Set("eye", view.Eye);
        Shader.Set("light", view.Light);
        Shader.Set("up", view.Up);
        Shader.Set("outwards", view.Outwards * 0.87f);
        Shader.Set("keyColor", sky.Key);
        Shader.Set("skyColor", sky.Above);
        Shader.Set("groundColor", sky.Below);
        Shader.Set("haze", new Vector4(sky.Haze, sky.HazeStrength));
        var plane = view.Forward * (0.75f / MathF.Max(radius, 4.5f));
        Shader.Set("hazePlane", new Vector4(plane, -Vector3.Dot(plane, center)));
        var up = view.Up / radius;
        Shader.Set("rise", new Vector4(up, -Vector3.Dot(up, center)));
    }

    /// <summary>Answers with the number of calls.</summary>
    public int Draw(FrameInstances instances, int detail)
    {
        GraphicsState.Solid();
        var calls = 0;
        foreach (var group in instances.Groups)
        {
            if (group.Count == 0)
                continue;
            if (group.IsTranslucent)
            {
                GraphicsState.Translucent();
                Shader.Use();
            }
            Apply(models.Finish(group.Finish));
            models.Mesh(group.Model, detail).Draw(instances.Buffer, group.First, group.Count);
            calls++;
        }
        GraphicsState.Reset();
        return calls;
    }

    public void Dispose() => Shader.Dispose();

    void Apply(FinishData finish)
    {
        Shader.Set(
            "gloss",
            new Vector4(finish.Gloss, finish.GlossStrength, finish.Sheen, finish.SheenStrength)
        );
        Shader.Set("surface", new Vector4(finish.Rim, finish.Mirror, finish.Through, finish.Glow));
        Shader.Set(
            "structure",
            new Vector4(finish.Grain, finish.Fuzz, finish.Bubbles, finish.Opacity)
        );
    }
}
