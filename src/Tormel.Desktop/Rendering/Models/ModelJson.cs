using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;
using Tormel.Engine.Maths;

namespace Tormel.Desktop.Rendering.Models;

[JsonSourceGenerationOptions(
    PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase,
    UseStringEnumConverter = true,
    ReadCommentHandling = JsonCommentHandling.Skip,
    AllowTrailingCommas = true,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    Converters = [typeof(Vector3Converter), typeof(ColorConverter)]
)]
[JsonSerializable(typeof(ModelData))]
[JsonSerializable(typeof(SkyData))]
[JsonSerializable(typeof(Dictionary<string, FinishData>))]
internal sealed partial class ModelJson : JsonSerializerContext;

/// <summary>Reads [1, 2, 3], or one number for all three.</summary>
public sealed class Vector3Converter : JsonConverter<Vector3>
{
    public override Vector3 Read(
        ref Utf8JsonReader reader,
        Type typeToConvert,
        JsonSerializerOptions options
    )
    {
        if (reader.TokenType == JsonTokenType.Number)
            return new(reader.GetSingle());
        Span<float> parts = stackalloc float[3];
        for (var i = 0; i < 3; i++)
        {
            reader.Read();
            parts[i] = reader.GetSingle();
        }
        reader.Read();
        return reader.TokenType == JsonTokenType.EndArray
            ? new(parts)
            : throw new JsonException("A place or size has three numbers.");
    }

    public override void Write(Utf8JsonWriter writer, Vector3 value, JsonSerializerOptions options)
    {
        writer.WriteStartArray();
        writer.WriteNumberValue(value.X);
        writer.WriteNumberValue(value.Y);
        writer.WriteNumberValue(value.Z);
        writer.WriteEndArray();
    }
}

/// <summary>Reads "4C8DF6".</summary>
public sealed class ColorConverter : JsonConverter<Color>
{
    public override Color Read(
        ref Utf8JsonReader reader,
        Type typeToConvert,
        JsonSerializerOptions options
    )
    {
        try
        {
            return Color.Parse(reader.GetString()!);
        }
        catch (Exception error) when (error is FormatException or InvalidOperationException)
        {
            throw new JsonException("A colour has six digits.", error);
        }
    }

    public override void Write(Utf8JsonWriter writer, Color value, JsonSerializerOptions options) =>
        throw new NotSupportedException();
}
