using System.Buffers;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Tormel.Engine.Storage;

/// <summary>
/// The saved game as one flat JSON object. A number with a point or an exponent is a float. At its end stand the version of
/// this format and a check sum of all before it; whoever edits the file by hand deletes both.
/// </summary>
static class StoreFormat
{
    /// <summary>
    /// Goes up with each release that saves something new: copies of the game from before leave such a file alone. They know it
    /// by version and sum, so these two keep their place and form.
    /// </summary>
    const int Version = 1;
    const string VersionKey = "$version";
    const string SumKey = "$sum";

    /// <summary>Inside of a text quotation marks are escaped, so only these keys read like this.</summary>
    static ReadOnlySpan<byte> VersionMark => "\"$version\":"u8;
    static ReadOnlySpan<byte> SumMark => ",\"$sum\":\""u8;

    // Many values are JSON themselves; escaping every quotation mark in six characters would double the file.
    static readonly JsonWriterOptions Options = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static void Write(Dictionary<string, object> values, ArrayBufferWriter<byte> output)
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
                writer.WriteStringValue(value as string ?? ((LateText)value).Value);
        }
        writer.WriteNumber(VersionKey, Version);
        writer.Flush();
        writer.WriteString(SumKey, SumOf(output.WrittenSpan));
        writer.WriteEndObject();
    }

    static string SumOf(ReadOnlySpan<byte> text) =>
        Convert.ToHexStringLower(SHA256.HashData(text).AsSpan(0, 8));

    /// <summary>A file without a sum was edited or comes from before there was one: it is taken as it is.</summary>
    static bool HasWrongSum(ReadOnlySpan<byte> text)
    {
        var mark = text.LastIndexOf(SumMark);
        if (mark < 0)
            return text.IndexOf(VersionMark) >= 0;
        var end = Encoding.UTF8.GetBytes(SumOf(text[..mark]) + "\"}");
        return !text[(mark + SumMark.Length)..].SequenceEqual(end);
    }

    /// <summary>Null when the text is cut off or damaged. Values of no known kind are left out.</summary>
    /// <exception cref="StoreException">A later version of the game has written it.</exception>
    public static Dictionary<string, object>? Read(byte[] text)
    {
        if (HasWrongSum(text))
            return null;
        try
        {
            // A stream may begin with the mark that some editors write.
            using var document = JsonDocument.Parse(new MemoryStream(text));
            if (document.RootElement.ValueKind != JsonValueKind.Object)
                return null;
            if (
                document.RootElement.TryGetProperty(VersionKey, out var version)
                && version.TryGetInt32(out var number)
                && number > Version
            )
                throw new StoreException(
                    StoreObstacle.FromLaterVersion,
                    "A later version of Tormel has saved this game, and only that version can go on with it."
                );
            var values = new Dictionary<string, object>(StringComparer.Ordinal);
            foreach (var entry in document.RootElement.EnumerateObject())
                if (entry.Name is not (VersionKey or SumKey) && Value(entry.Value) is { } value)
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
