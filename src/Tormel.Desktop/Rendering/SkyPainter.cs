using System.Numerics;
using Tormel.Desktop.Rendering.Models;
using Tormel.Engine.Assets;
using Color = Tormel.Engine.Maths.Color;

namespace Tormel.Desktop.Rendering;

/// <summary>Paints the sky of a theme into a picture of the window's size, once, and puts it behind the scene.</summary>
public sealed class SkyPainter(Content content) : IDisposable
{
    // Place as shares of the window, size, alpha. The middle third stays empty for the pile.
    static readonly Vector4[] clouds =
    [
        new(0.10f, 0.30f, 1.25f, 0.34f),
        new(0.90f, 0.22f, 1.00f, 0.30f),
        new(0.97f, 0.72f, 1.70f, 0.40f),
        new(0.05f, 0.80f, 1.80f, 0.42f),
        new(0.24f, 0.60f, 0.60f, 0.26f),
        new(0.79f, 0.48f, 0.55f, 0.24f),
    ];

    // Place as shares of the window, size, turn.
    static readonly Vector4[] cubes =
    [
        new(0.17f, 0.13f, 44, 0.42f),
        new(0.07f, 0.55f, 62, -0.31f),
        new(0.84f, 0.09f, 34, 0.21f),
        new(0.93f, 0.47f, 58, 0.52f),
        new(0.80f, 0.86f, 46, -0.45f),
        new(0.21f, 0.91f, 38, 0.24f),
    ];

    readonly ShaderProgram painter = new("screen.vert", "sky.frag");
    readonly ShaderProgram copier = new("screen.vert", "copy.frag");
    readonly CoveringTriangle triangle = new();
    readonly Dictionary<string, SkyData> skies = [];
    PictureTarget? picture;
    (string, Vector2, float) painted;
    double driftTime;

    public SkyData Data(string name)
    {
        if (!skies.TryGetValue(name, out var sky))
            skies[name] = sky = content.ReadJson(
                $"themes/skies/{name}.json",
                ModelJson.Default.SkyData
            );
        return sky;
    }

    /// <summary>Lets the clouds sway a little to both sides.</summary>
    public void Drift(double seconds) => driftTime += Math.Min(seconds, 0.1);

    /// <summary>Paints the sky where it is new, the window has another size or clouds have moved.</summary>
    public void Paint(string name, int width, int height)
    {
        var drift = MathF.Round((float)Math.Sin(driftTime / 7.5) * 30 * 4) / 4;
        var wanted = (name, new Vector2(width, height), drift);
        if (picture != null && wanted == painted)
            return;
        if (picture == null || picture.Width != width || picture.Height != height)
        {
            picture?.Dispose();
            picture = new(width, height);
        }
        var sky = Data(name);
        painted = wanted;
        picture.Begin();
        painter.Use();
        painter.Set("window", Units(width, height));
        painter.Set("gradient", [.. sky.Gradient.Select(Rgb)]);
        painter.Set("glow", sky.Glow);
        painter.Set("cloudAlpha", sky.Clouds);
        painter.Set("starAlpha", sky.Stars);
        painter.Set("clouds", clouds);
        painter.Set("cubes", cubes);
        painter.Set(
            "cubeColors",
            [.. cubes.Select((_, i) => Rgb(sky.CubeColors[i % sky.CubeColors.Length]))]
        );
        painter.Set("cubeRoundness", sky.CubeRoundness);
        painter.Set("cubeAlpha", sky.Cubes);
        painter.Set("drift", drift);
        painter.Set("middle", new Vector2(0.5f, 0.44f));
        triangle.Draw();
        picture.End();
    }

    /// <summary>Fills the picture that is being drawn.</summary>
    /// <param name="pile">Middle and radii of the pile's shadow, as shares of the picture.</param>
    public void Copy(Vector4 pile)
    {
        copier.Use();
        copier.Set("pile", pile);
        copier.SetTexture("picture", 12, picture!.Texture);
        triangle.Draw();
    }

    /// <summary>Lets a shader see the sky behind what it draws.</summary>
    public void Apply(ShaderProgram shader, PictureTarget target)
    {
        shader.SetTexture("skyPicture", 12, picture!.Texture);
        shader.Set("pictureSize", new Vector2(target.Width, target.Height));
    }

    public void Dispose()
    {
        painter.Dispose();
        copier.Dispose();
        picture?.Dispose();
        triangle.Dispose();
    }

    // Clouds keep their size relative to the window, whatever its shape.
    static Vector2 Units(int width, int height) =>
        new Vector2(width, height) / MathF.Min(height / 800f, width / 900f);

    static Vector3 Rgb(Color color) => new(color.R, color.G, color.B);
}
