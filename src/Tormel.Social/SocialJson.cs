/*
 * Builds the two option sets for reading and writing records, which differ only in whether a null
 * property is written. TextConverter and ListConverter turn a null into an empty value, while
 * KeepRecords wraps setters so that a null leaves the initial value standing. A property that the
 * server leaves out is never set, so its initializer decides what it reads as.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Tormel.Social;

/// <summary>
/// How the server writes its records: "player_name" for PlayerName. What it leaves out or sets to null reads as an
/// empty text, list or record, so nobody else has to look.
/// </summary>
static class SocialJson
{
    public static readonly JsonSerializerOptions Options = Create(JsonIgnoreCondition.Never);

    /// <summary>The chat leaves out what has no value.</summary>
    public static readonly JsonSerializerOptions ChatOptions = Create(
        JsonIgnoreCondition.WhenWritingNull
    );

    /// <summary>
    /// Numbers may come as text, so "12" fills an int with 12. The relaxed encoder leaves letters
    /// such as é unescaped.
    /// </summary>
    static JsonSerializerOptions Create(JsonIgnoreCondition ignore) =>
        new()
        {
            PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
            DefaultIgnoreCondition = ignore,
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            NumberHandling = JsonNumberHandling.AllowReadingFromString,
            RespectNullableAnnotations = true,
            Converters = { new TextConverter(), new ListConverterFactory() },
            TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepRecords } },
        };

    /// <summary>A record that is null stays as it is by default.</summary>
    static void KeepRecords(JsonTypeInfo type)
    {
        foreach (var property in type.Properties)
            if (property is { IsSetNullable: false, PropertyType.IsValueType: false, Set: { } set })
            {
                // With nullable annotations respected, a null for such a property throws before
                // its setter runs; raising the flag lets the wrapper below receive it.
                property.IsSetNullable = true;
                property.Set = (record, value) =>
                {
                    // Skipping the call keeps what the initializer made, such as the new() of
                    // LeaderboardContainer.Global.
                    if (value != null)
                        set(record, value);
                };
            }
    }

    sealed class TextConverter : JsonConverter<string>
    {
        /// <summary>
        /// Otherwise the serializer would deal with a null itself and Read would never see it.
        /// </summary>
        public override bool HandleNull => true;

        public override string Read(
            ref Utf8JsonReader reader,
            Type typeToConvert,
            JsonSerializerOptions options
        ) =>
            reader.TokenType switch
            {
                JsonTokenType.Null => "",
                JsonTokenType.String => reader.GetString()!,
                _ => throw new JsonException($"A text was expected, not {reader.TokenType}."),
            };

        public override void Write(
            Utf8JsonWriter writer,
            string value,
            JsonSerializerOptions options
        ) => writer.WriteStringValue(value);
    }

    sealed class ListConverterFactory : JsonConverterFactory
    {
        /// <summary>
        /// Matches only List itself; arrays and list interfaces keep the built-in handling.
        /// </summary>
        public override bool CanConvert(Type typeToConvert) =>
            typeToConvert.IsGenericType
            && typeToConvert.GetGenericTypeDefinition() == typeof(List<>);

        public override JsonConverter CreateConverter(
            Type typeToConvert,
            JsonSerializerOptions options
        ) =>
            (JsonConverter)
                Activator.CreateInstance(
                    typeof(ListConverter<>).MakeGenericType(typeToConvert.GetGenericArguments())
                )!;
    }

    /// <summary>Entries without a value are left out.</summary>
    sealed class ListConverter<T> : JsonConverter<List<T>>
    {
        public override bool HandleNull => true;

        public override List<T> Read(
            ref Utf8JsonReader reader,
            Type typeToConvert,
            JsonSerializerOptions options
        )
        {
            var list = new List<T>();
            if (reader.TokenType == JsonTokenType.Null)
                return list;
            if (reader.TokenType != JsonTokenType.StartArray)
                throw new JsonException($"A list was expected, not {reader.TokenType}.");
            // Nulls are skipped by their token, because passed on, one in a list of texts would
            // become "" and be kept. As a list of int, [1, null, "3"] gives 1 and 3. Deserialize
            // stops on the last token of its entry, so the next Read reaches the following one.
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
                if (
                    reader.TokenType != JsonTokenType.Null
                    && JsonSerializer.Deserialize<T>(ref reader, options) is { } entry
                )
                    list.Add(entry);
            return list;
        }

        public override void Write(
            Utf8JsonWriter writer,
            List<T> value,
            JsonSerializerOptions options
        )
        {
            // Entries go through the same options, so their names follow the same policy; a null
            // entry is written, though Read would drop it.
            writer.WriteStartArray();
            foreach (var entry in value)
                JsonSerializer.Serialize(writer, entry, options);
            writer.WriteEndArray();
        }
    }
}
