/*
 * Reads JSON elements strictly and reports a mismatch with its file and the path inside it.
 * TuningFile.Read wraps the root element and calls Object, whose delegate takes named values from
 * a TuningObject and calls one reader on each. Array, Map and Object go a level deeper and
 * lengthen the path as they do. The elements belong to a JsonDocument that is disposed when
 * TuningFile.Read returns, so a delegate must turn values into plain data and not keep a
 * TuningValue for later.
 */
using System.Globalization;
using System.Text.Json;

namespace Tormel.Game.Base.Tuning;

/// <summary>One value of a tuning file, and where it stands. Each method reads it as one kind or says why not.</summary>
public readonly struct TuningValue
{
    readonly string file;
    /// <summary>
    /// Path from the root, such as "waves[2].size"; empty for the root itself.
    /// </summary>
    readonly string place;
    readonly JsonElement element;

    internal TuningValue(string file, string place, JsonElement element)
    {
        this.file = file;
        this.place = place;
        this.element = element;
    }

    /// <summary>
    /// The kind is tested first because TryGetInt32 throws on anything but a number. It returns
    /// false for 2.5 or 3000000000, which then ends in Wrong.
    /// </summary>
    public int Int() =>
        element.ValueKind == JsonValueKind.Number && element.TryGetInt32(out var value)
            ? value
            : throw Wrong("a whole number");

    public long Long() =>
        element.ValueKind == JsonValueKind.Number && element.TryGetInt64(out var value)
            ? value
            : throw Wrong("a whole number");

    public float Float() => (float)Double();

    public double Double() =>
        element.ValueKind == JsonValueKind.Number && element.TryGetDouble(out var value)
            ? value
            : throw Wrong("a number");

    public bool Bool() =>
        element.ValueKind is JsonValueKind.True or JsonValueKind.False
            ? element.GetBoolean()
            : throw Wrong("true or false");

    public string Text() =>
        element.ValueKind == JsonValueKind.String ? element.GetString()! : throw Wrong("a text");

    public AssetReference Asset() => new(Text());

    /// <summary>
    /// TryParse would also take "3" as a value, so a text that begins with a digit is refused. An
    /// empty text fails in TryParse, before its first character is looked at.
    /// </summary>
    public T Enum<T>()
        where T : struct, Enum =>
        System.Enum.TryParse<T>(Text(), out var value) && !char.IsDigit(Text()[0])
            ? value
            : throw Wrong("one of " + string.Join(", ", System.Enum.GetNames<T>()));

    /// <summary>"#RRGGBB" or "#RRGGBBAA".</summary>
    public Color Color()
    {
        // Seven characters are "#" and six digits, nine add two for alpha; eight hex digits still
        // fit a uint. The parsed number is dropped, as it only proves the digits.
        var text = Text();
        if (
            text.Length is 7 or 9
            && text[0] == '#'
            && uint.TryParse(text.AsSpan(1), NumberStyles.HexNumber, null, out _)
        )
            return Engine.Maths.Color.Parse(text);
        throw Wrong("a colour such as \"#FF8800\"");
    }

    /// <summary>"2030-12-31", or with a time in UTC: "2030-12-31T18:00:00Z".</summary>
    public DateTime Date() =>
        DateTime.TryParse(
            Text(),
            CultureInfo.InvariantCulture,
            DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeUniversal,
            out var date
        )
            ? date
            : throw Wrong("a date such as \"2030-12-31\"");

    public Vector2 Vector2()
    {
        // Numbers has already refused any other length, so both indexes exist.
        var n = Numbers(2);
        return new(n[0], n[1]);
    }

    public Vector3 Vector3()
    {
        var n = Numbers(3);
        return new(n[0], n[1], n[2]);
    }

    public Vector2Int Vector2Int()
    {
        var n = WholeNumbers(2);
        return new(n[0], n[1]);
    }

    public Vector3Int Vector3Int()
    {
        var n = WholeNumbers(3);
        return new(n[0], n[1], n[2]);
    }

    public T[] Array<T>(Func<TuningValue, T> read)
    {
        if (element.ValueKind != JsonValueKind.Array)
            throw Wrong("a list in [ ]");
        var items = new T[element.GetArrayLength()];
        var i = 0;
        foreach (var item in element.EnumerateArray())
        {
            // The third item of "waves" gets the place "waves[2]", so a mistake deep inside still
            // names its item.
            items[i] = read(new TuningValue(file, $"{place}[{i}]", item));
            i++;
        }
        return items;
    }

    public List<T> List<T>(Func<TuningValue, T> read) => [.. Array(read)];

    /// <summary>Values by name; the name is read as the key's type.</summary>
    public Dictionary<TKey, TValue> Map<TKey, TValue>(Func<TuningValue, TValue> read)
        where TKey : notnull
    {
        if (element.ValueKind != JsonValueKind.Object)
            throw Wrong("named values in { }");
        var map = new Dictionary<TKey, TValue>();
        foreach (var property in element.EnumerateObject())
        {
            var value = new TuningValue(file, $"{place}.{property.Name}", property.Value);
            // The key is read before the value, so a name that doesn't fit is reported first. A
            // later entry with an equal key replaces the earlier one.
            map[value.Key<TKey>(property.Name)] = read(value);
        }
        return map;
    }

    /// <summary>The value itself, or the name of the place where it stands.</summary>
    public RcValueReference<T> Reference<T>(Func<TuningValue, T> read) =>
        element.ValueKind == JsonValueKind.Object
            ? Object(static values => new RcValueReference<T>(
                default!,
                values[nameof(RcValueReference<>.RcValueName)].Text()
            ))
            : new(read(this));

    public T Object<T>(Func<TuningObject, T> create)
    {
        if (element.ValueKind != JsonValueKind.Object)
            throw Wrong("named values in { }");
        var values = new TuningObject(file, place, element);
        var record = create(values);
        // Must follow create, since the names it asked for are the known ones. A record has to ask
        // for each name it allows while create runs, optional ones too.
        values.RefuseUnknownNames();
        return record;
    }

    /// <summary>
    /// Called on the entry's value, so that the place in the message ends with the refused name.
    /// Keys can be strings, enums or ints; other types end in the exception.
    /// </summary>
    TKey Key<TKey>(string name)
    {
        if (typeof(TKey) == typeof(string))
            return (TKey)(object)name;
        if (typeof(TKey).IsEnum && System.Enum.TryParse(typeof(TKey), name, out var value))
            return (TKey)value;
        if (
            typeof(TKey) == typeof(int)
            && int.TryParse(name, CultureInfo.InvariantCulture, out var n)
        )
            return (TKey)(object)n;
        throw new ContentException(file, $"\"{place}\" has a name that doesn't fit.");
    }

    /// <summary>
    /// A list that is too long is refused like one that is too short.
    /// </summary>
    float[] Numbers(int count)
    {
        var numbers = Array(static value => value.Float());
        return numbers.Length == count ? numbers : throw Wrong($"{count} numbers in [ ]");
    }

    int[] WholeNumbers(int count)
    {
        var numbers = Array(static value => value.Int());
        return numbers.Length == count ? numbers : throw Wrong($"{count} whole numbers in [ ]");
    }

    /// <summary>Says that the value should be something else.</summary>
    public ContentException Wrong(string wanted)
    {
        // The raw text shows the value as the file has it, quotes included; after 40 characters it
        // is cut, so a large object doesn't fill the message.
        var found = element.GetRawText();
        if (found.Length > 40)
            found = found[..40] + "…";
        return new ContentException(
            file,
            $"\"{(place == "" ? "the file" : place)}\" should be {wanted}, not {found}."
        );
    }
}
