/*
 * Lets System.Text.Json store a SerializableDictionary through its entry list, so order and
 * repeated keys survive a round trip. The factory accepts the closed generic dictionary types and
 * builds the nested converter for their key and value types. That converter passes through a small
 * record with the stored shape.
 */
namespace Tormel.Library.Collections;

/// <summary>Writes such a dictionary as {"list": [{"Key": …, "Value": …}], "keyCollision": false}.</summary>
public sealed class SerializableDictionaryConverter : JsonConverterFactory
{
    public override bool CanConvert(Type typeToConvert) =>
        typeToConvert.IsGenericType
        && typeToConvert.GetGenericTypeDefinition() == typeof(SerializableDictionary<,>);

    /// <summary>
    /// The dictionary's own type arguments close the nested converter, so
    /// SerializableDictionary&lt;string, int&gt; gets Converter&lt;string, int&gt;.
    /// </summary>
    public override JsonConverter CreateConverter(
        Type typeToConvert,
        JsonSerializerOptions options
    ) =>
        (JsonConverter)
            Activator.CreateInstance(
                typeof(Converter<,>).MakeGenericType(typeToConvert.GetGenericArguments())
            )!;

    sealed class Converter<TKey, TValue> : JsonConverter<SerializableDictionary<TKey, TValue>>
        where TKey : notnull
    {
        sealed record Stored
        {
            [JsonPropertyName("list")]
            public List<SerializableDictionary<TKey, TValue>.KeyValuePair> List { get; init; } = [];

            /// <summary>
            /// Only written: reading ignores the stored flag, because OnAfterDeserialize works it
            /// out again from the entries.
            /// </summary>
            [JsonPropertyName("keyCollision")]
            public bool KeyCollision { get; init; }
        }

        public override SerializableDictionary<TKey, TValue> Read(
            ref Utf8JsonReader reader,
            Type typeToConvert,
            JsonSerializerOptions options
        )
        {
            var dictionary = new SerializableDictionary<TKey, TValue>();
            // A null list fails the pattern and leaves the dictionary empty.
            if (JsonSerializer.Deserialize<Stored>(ref reader, options) is { List: { } list })
                dictionary.UnsafeKeyValuePairs.AddRange(list);
            // AddRange filled only the list, so without this call lookups would find nothing.
            // Entries a=1, a=2 give a=1 and set HasKeyCollision.
            dictionary.OnAfterDeserialize();
            return dictionary;
        }

        public override void Write(
            Utf8JsonWriter writer,
            SerializableDictionary<TKey, TValue> value,
            JsonSerializerOptions options
        )
        {
            value.OnBeforeSerialize();
            var stored = new Stored
            {
                List = value.UnsafeKeyValuePairs,
                KeyCollision = value.HasKeyCollision,
            };
            JsonSerializer.Serialize(writer, stored, options);
        }
    }
}
