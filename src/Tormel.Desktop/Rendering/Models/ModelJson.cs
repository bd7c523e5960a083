using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tormel.Desktop.Rendering.Models;

[JsonSourceGenerationOptions(
    PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase,
    UseStringEnumConverter = true,
    ReadCommentHandling = JsonCommentHandling.Skip,
    AllowTrailingCommas = true,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    Converters = [typeof(Vector3Converter)]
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
