using System.Buffers;
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Tormel.Engine.Storage;

/// <summary>The saved game as one flat JSON object. A number with a point or an exponent is a float.</summary>
static class StoreFormat
{
    // Many values are JSON themselves; escaping every quotation mark in six characters would double the file.
    static readonly JsonWriterOptions Options = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static void Write(Dictionary<string, object> values, IBufferWriter<byte> output)
    {
        using var writer = new Utf8JsonWriter(output, Options);
        writer.WriteStartObject();
        foreach (var (key, value) in values)
        {
            writer.WritePropertyName(key);
            if (value is int number)
                writer.WriteNumberValue(number);
            else if (value is float real)
                writer.WriteRawValue(FloatText(real), skipInputValidation: true);
            else
                writer.WriteStringValue((string)value);
        }
        writer.WriteEndObject();
    }

    /// <summary>Null when the text is cut off or damaged. Values of no known kind are left out.</summary>
    public static Dictionary<string, object>? Read(byte[] text)
    {
        try
        {
            // A stream may begin with the mark that some editors write.
            using var document = JsonDocument.Parse(new MemoryStream(text));
            if (document.RootElement.ValueKind != JsonValueKind.Object)
                return null;
            var values = new Dictionary<string, object>(StringComparer.Ordinal);
            foreach (var entry in document.RootElement.EnumerateObject())
                if (Value(entry.Value) is { } value)
                    values[entry.Name] = value;
            return values;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            return null;
        }
    }

    static object? Value(JsonElement element)
    {
        if (element.ValueKind == JsonValueKind.String)
            return element.GetString();
        if (element.ValueKind != JsonValueKind.Number)
            return null;
        if (element.TryGetInt32(out var number) && !IsFloat(element.GetRawText()))
            return number;
        return element.TryGetSingle(out var real) && float.IsFinite(real) ? real : null;
    }

    static string FloatText(float value)
    {
        var text = value.ToString("R", CultureInfo.InvariantCulture);
        return IsFloat(text) ? text : text + ".0";
    }

    static bool IsFloat(string number) => number.AsSpan().ContainsAny('.', 'e', 'E');
}
