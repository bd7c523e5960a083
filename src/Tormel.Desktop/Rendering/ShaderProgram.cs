using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Raylib_cs;

namespace Tormel.Desktop.Rendering;

/// <summary>A shader of this program with its values set by name.</summary>
public sealed unsafe partial class ShaderProgram : IDisposable
{
    readonly uint id;
    readonly Dictionary<string, int> places = [];

    /// <param name="feature">Switches on a part of the files that stands behind `#ifdef`.</param>
    public ShaderProgram(string vertexFile, string fragmentFile, string? feature = null)
    {
        id = Raylib.LoadShaderFromMemory(Read(vertexFile, feature), Read(fragmentFile, feature)).Id;
        if (id == 0 || id == Rlgl.GetShaderIdDefault())
            throw new InvalidOperationException(
                $"The graphics card refused {fragmentFile}: OpenGL 3.3 is needed."
            );
    }

    public void Use() => Rlgl.EnableShader(id);

    public void Set(string name, int value) => Set(name, &value, ShaderUniformDataType.Int);

    public void Set(string name, float value) => Set(name, &value, ShaderUniformDataType.Float);

    public void Set(string name, Vector2 value) => Set(name, &value, ShaderUniformDataType.Vec2);

    public void Set(string name, Vector3 value) => Set(name, &value, ShaderUniformDataType.Vec3);

    public void Set(string name, Vector4 value) => Set(name, &value, ShaderUniformDataType.Vec4);

    public void Set(string name, Matrix4x4 value) =>
        Rlgl.SetUniformMatrix(Place(name), Matrix4x4.Transpose(value));

    public void Set(string name, ReadOnlySpan<Vector3> values)
    {
        fixed (void* first = values)
            Set(name, first, ShaderUniformDataType.Vec3, values.Length);
    }

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (void* first = values)
            Set(name, first, ShaderUniformDataType.Vec4, values.Length);
    }

    /// <summary>Binds a texture to a unit of its own. Unit 0 keeps a sampler that the interface leaves behind.</summary>
    public void SetTexture(string name, int unit, uint texture)
    {
        Rlgl.ActiveTextureSlot(unit);
        Rlgl.EnableTexture(texture);
        Rlgl.ActiveTextureSlot(0);
        Set(name, unit);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(id);

    void Set(string name, void* value, ShaderUniformDataType type, int count = 1) =>
        Rlgl.SetUniform(Place(name), value, (int)type, count);

    int Place(string name)
    {
        if (places.TryGetValue(name, out var place))
            return place;
        fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0'))
            place = Rlgl.GetLocationUniform(id, (sbyte*)text);
        return places[name] = place;
    }

    static string Read(string file, string? feature)
    {
        var code = Include().Replace(Read(file), part => Read(part.Groups[1].Value));
        return feature == null
            ? code
            : code.Replace("#version 330", $"#version 330\n#define {feature}");
    }

    static string Read(string file)
    {
        var name = $"shaders/{file}";
        using var stream = typeof(ShaderProgram).Assembly.GetManifestResourceStream(name)
            ?? throw new InvalidOperationException($"{name} is not part of the program.");
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }

    [GeneratedRegex("^#include \"(.+)\"", RegexOptions.Multiline)]
    private static partial Regex Include();
}
