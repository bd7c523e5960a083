using System.Numerics;
using Tormel.Engine.Scene;

namespace Tormel.Desktop.Rendering;

/// <summary>Draws models with their light, arrows and finishes into the picture that is open.</summary>
public sealed class ModelPass(ModelLibrary models) : IDisposable
{
    /// <summary>Steps in a rounded corner of what is seen from close by.</summary>
    const int Closest = 4;

    readonly ShaderProgram plain = new("model.vert", "model.frag");
    ShaderProgram? rich;
    ShaderProgram? painted;
    ShaderProgram? glowing;

    /// <summary>How clearly surfaces mirror the sky; 1 = as their finish says.</summary>
    public float Reflections { get; set; } = 1;

    /// <summary>Sets what all models of a picture share: the view and the light.</summary>
    public static void SetUp(
        ShaderProgram shader,
        CameraView view,
        SkyData sky,
        Vector3 center,
        float radius
    )
    {
        shader.Set("viewProjection", view.ViewProjection);
        shader.Set("eye", view.Eye);
        shader.Set("light", view.Light);
        shader.Set("up", view.Up);
        shader.Set("screenUp", view.ScreenUp);
        shader.Set("outwards", view.Outwards * 0.87f);
        shader.Set("keyColor", sky.Key);
        shader.Set("skyColor", sky.Above);
        shader.Set("groundColor", sky.Below);
        shader.Set("haze", new Vector4(sky.Haze, sky.HazeStrength));
        var plane = view.Forward * (0.75f / MathF.Max(radius, 4.5f));
        var hazePlane = new Vector4(plane, -Vector3.Dot(plane, center));
        hazePlane.W -= (sky.HazeStart + sky.HazeEnd) / 2;
        shader.Set("hazePlane", hazePlane * 2 / MathF.Max(0.01f, sky.HazeEnd - sky.HazeStart));
        var rise = view.Light * (MathF.Min(0.035f * radius, 0.24f) / radius);
        shader.Set("rise", new Vector4(rise, -Vector3.Dot(rise, center)));
    }

    /// <summary>Sets the mist in which things are lost that fly away.</summary>
    public static void Veil(ShaderProgram shader, CameraView view, (float Start, float End) mist)
    {
        var (start, end) = mist;
        var plane = end > start ? view.Forward / (end - start) : Vector3.Zero;
        var offset = end > start ? start / (end - start) : 0;
        shader.Set("mistPlane", new Vector4(plane, -Vector3.Dot(plane, view.Eye) - offset));
    }

    /// <summary>Sets what shines on glowing surfaces.</summary>
    public static void Light(ShaderProgram shader, ReadOnlySpan<Glow> glows)
    {
        Span<Vector4> places = stackalloc Vector4[glows.Length];
        Span<Vector3> sizes = stackalloc Vector3[glows.Length];
        Span<Vector3> colors = stackalloc Vector3[glows.Length];
        for (var i = 0; i < glows.Length; i++)
        {
            var (place, size, color, brightness) = glows[i];
            places[i] = new(place, brightness);
            sizes[i] = size / 2;
            colors[i] = new(color.R, color.G, color.B);
        }
        shader.Set("glowPlace", places);
        shader.Set("glowReach", sizes);
        shader.Set("glowColor", colors);
    }

    /// <summary>Answers with the number of calls.</summary>
    /// <param name="setUp">Called once for each shader that takes part.</param>
    /// <param name="isWanted">Which models are drawn; null for all.</param>
    public int Draw(
        FrameInstances instances,
        int detail,
        Action<ShaderProgram> setUp,
        Predicate<InstanceGroup>? isWanted = null
    )
    {
        GraphicsState.Solid();
        var calls = 0;
        ShaderProgram? used = null;
        foreach (var group in instances.Groups)
        {
            if (group.Count == 0 || isWanted?.Invoke(group) == false)
                continue;
            if (group.IsTranslucent)
            {
                GraphicsState.Translucent();
                used?.Use();
            }
            var finish = models.Finish(group.Finish);
            var isBlock = models.Data(group.Model).FillsCell;
            // Nobody sees single fibres on small blocks, or on the bits that fly off them.
            var hasFibres = detail > 2 && isBlock && finish.Fuzz > 0;
            var shader = ShaderOf(finish, hasFibres);
            if (shader != used)
            {
                used = shader;
                shader.Use();
                setUp(shader);
            }
            Apply(shader, finish);
            shader.Set("fibres", hasFibres ? finish.Fuzz : 0);
            var own =
                group.IsInPile || isBlock ? detail
                // A bomb that hangs before the player's eyes.
                : group.Count == 1 ? Closest
                // What flies by is small, and there may be a hundred of it.
                : Math.Min(detail, 2);
            models.Mesh(group.Model, own).Draw(instances.Buffer, group.First, group.Count);
            calls++;
        }
        GraphicsState.Reset();
        return calls;
    }

    public void Dispose()
    {
        plain.Dispose();
        rich?.Dispose();
        painted?.Dispose();
        glowing?.Dispose();
    }

    /// <summary>Each part of the shader costs time in every pixel, so a surface gets only what it needs.</summary>
    ShaderProgram ShaderOf(FinishData finish, bool hasFibres) =>
        hasFibres || !finish.IsPlain ? rich ??= new("model.vert", "model.frag", "RICH")
        : finish.Paint > 0 ? painted ??= new("model.vert", "model.frag", "PAINT")
        : finish.Glow > 0 ? glowing ??= new("model.vert", "model.frag", "GLOWING")
        : plain;

    void Apply(ShaderProgram shader, FinishData finish)
    {
        shader.Set(
            "gloss",
            new Vector4(finish.Gloss, finish.GlossStrength, finish.Sheen, finish.SheenStrength)
        );
        shader.Set(
            "surface",
            new Vector4(finish.Rim, finish.Mirror * Reflections, finish.Through, finish.Glow)
        );
        shader.Set(
            "structure",
            new Vector4(finish.Grain, finish.Fuzz, finish.Bubbles, finish.Opacity)
        );
        shader.Set("tubes", finish.Tubes);
        shader.Set("shell", finish.Shell);
        shader.Set("open", finish.Open);
    }
}
