using System.Collections;

namespace Tormel.Library.Collections;

/// <summary>
/// A dictionary that is stored as a list of entries in an order of its own. Of a key that the list repeats the first
/// entry counts; the others are kept and stored again, but can't be reached.
/// </summary>
[JsonConverter(typeof(SerializableDictionaryConverter))]
public sealed class SerializableDictionary<TKey, TValue>
    : IDictionary<TKey, TValue>,
        IReadOnlyDictionary<TKey, TValue>
    where TKey : notnull
{
    public struct KeyValuePair(TKey key, TValue value)
    {
        public TKey Key { get; set; } = key;
        public TValue Value { get; set; } = value;
    }

    readonly List<KeyValuePair> list = [];
    readonly Dictionary<TKey, TValue> dictionary = [];

    /// <summary>The entries as they are stored. Whoever changes them calls <see cref="OnAfterDeserialize"/>.</summary>
    public List<KeyValuePair> UnsafeKeyValuePairs => list;

    /// <summary>An entry had no key, or one that another entry has too.</summary>
    public bool HasKeyCollision { get; internal set; }

    /// <summary>Only told to others; the dictionary can be changed all the same.</summary>
    public bool IsReadOnly { get; set; }

    public int Count => dictionary.Count;

    public ICollection<TKey> Keys => dictionary.Keys;

    public ICollection<TValue> Values => dictionary.Values;

    IEnumerable<TKey> IReadOnlyDictionary<TKey, TValue>.Keys => dictionary.Keys;

    IEnumerable<TValue> IReadOnlyDictionary<TKey, TValue>.Values => dictionary.Values;

    public TValue this[TKey key]
    {
        get => dictionary[key];
        set
        {
            var isNew = !dictionary.ContainsKey(key);
            dictionary[key] = value;
            if (isNew)
                list.Add(new(key, value));
            else
                list[PlaceOf(key)] = new(key, value);
        }
    }

    /// <summary>The list is always up to date.</summary>
    public void OnBeforeSerialize() { }

    /// <summary>Reads the list anew.</summary>
    public void OnAfterDeserialize()
    {
        dictionary.Clear();
        HasKeyCollision = false;
        foreach (var entry in list)
            if (entry.Key is null || !dictionary.TryAdd(entry.Key, entry.Value))
                HasKeyCollision = true;
    }

    public void Add(TKey key, TValue value)
    {
        dictionary.Add(key, value);
        list.Add(new(key, value));
    }

    public void Add(KeyValuePair<TKey, TValue> item) => Add(item.Key, item.Value);

    public bool ContainsKey(TKey key) => dictionary.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) =>
        dictionary.TryGetValue(key, out value);

    public bool Contains(KeyValuePair<TKey, TValue> item) =>
        dictionary.TryGetValue(item.Key, out var value)
        && EqualityComparer<TValue>.Default.Equals(value, item.Value);

    public bool Remove(TKey key)
    {
        if (!dictionary.Remove(key))
            return false;
        list.RemoveAt(PlaceOf(key));
        return true;
    }

    public bool Remove(KeyValuePair<TKey, TValue> item) => Contains(item) && Remove(item.Key);

    public void Clear()
    {
        dictionary.Clear();
        list.Clear();
    }

    public void CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex)
    {
        if (array == null)
            throw new ArgumentException("The array cannot be null.", nameof(array));
        if (arrayIndex < 0)
            throw new ArgumentOutOfRangeException(
                nameof(arrayIndex),
                "The starting array index cannot be negative."
            );
        if (array.Length - arrayIndex < Count)
            throw new ArgumentException(
                "The destination array has fewer elements than the collection.",
                nameof(array)
            );
        foreach (var pair in dictionary)
            array[arrayIndex++] = pair;
    }

    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => dictionary.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>The first entry with a key is the one that counts.</summary>
    int PlaceOf(TKey key) =>
        list.FindIndex(entry => EqualityComparer<TKey>.Default.Equals(entry.Key, key));
}
