using System.Globalization;

namespace Tormel.Engine.Storage;

/// <summary>How a type stands in the store. Dates are ticks in UTC, as text; no form depends on the language.</summary>
static class SavedFormat<T>
{
    public static readonly Func<IStore, string, T, T> Read;
    public static readonly Action<IStore, string, T> Write;

    static SavedFormat()
    {
        (Delegate read, Delegate write) = Choose();
        Read = (Func<IStore, string, T, T>)read;
        Write = (Action<IStore, string, T>)write;
    }

    static (Delegate, Delegate) Choose()
    {
        if (typeof(T) == typeof(int))
            return Pair<int>((s, k, d) => s.GetInt(k, d), (s, k, v) => s.SetInt(k, v));
        if (typeof(T) == typeof(float))
            return Pair<float>((s, k, d) => s.GetFloat(k, d), (s, k, v) => s.SetFloat(k, v));
        if (typeof(T) == typeof(string))
            return Pair<string>((s, k, d) => s.GetString(k, d), (s, k, v) => s.SetString(k, v));
        if (typeof(T) == typeof(bool))
            return Pair<bool>(
                (s, k, d) => s.GetInt(k, d ? 1 : 0) == 1,
                (s, k, v) => s.SetInt(k, v ? 1 : 0)
            );
        if (typeof(T) == typeof(long))
            return Pair<long>(ReadLong, WriteLong);
        if (typeof(T) == typeof(double))
            return Pair<double>(ReadDouble, (s, k, v) => s.SetString(k, Text(v)));
        if (typeof(T) == typeof(DateTime))
            return Pair<DateTime>(ReadDate, WriteDate);
        if (typeof(T) == typeof(TimeSpan))
            return Pair<TimeSpan>(
                (s, k, d) => new TimeSpan(ReadLong(s, k, d.Ticks)),
                (s, k, v) => WriteLong(s, k, v.Ticks)
            );
        if (typeof(T).IsEnum)
            return Pair<T>(ReadEnum, (s, k, v) => s.SetInt(k, Number(v)));
        return Pair<T>(
            (s, k, d) => SafeJson.Read<T>(s, k, out var value) ? value : d,
            (s, k, v) => s.SetString(k, SafeJson.ToText(v))
        );
    }

    static (Delegate, Delegate) Pair<V>(
        Func<IStore, string, V, V> read,
        Action<IStore, string, V> write
    ) => (read, write);

    static int Number(T value) => Convert.ToInt32(value, CultureInfo.InvariantCulture);

    /// <summary>A number that the enum doesn't know was damaged, or comes from a later version.</summary>
    static T ReadEnum(IStore store, string key, T fallback)
    {
        var value = (T)Enum.ToObject(typeof(T), store.GetInt(key, Number(fallback)));
        return Enum.IsDefined(typeof(T), value!) ? value : fallback;
    }

    /// <summary>Some were saved as a small number by earlier versions.</summary>
    static long ReadLong(IStore store, string key, long fallback)
    {
        if (long.TryParse(store.GetString(key), CultureInfo.InvariantCulture, out var value))
            return value;
        return store.GetInt(key, int.MinValue) is > int.MinValue and var small ? small : fallback;
    }

    static void WriteLong(IStore store, string key, long value) =>
        store.SetString(key, Text(value));

    static double ReadDouble(IStore store, string key, double fallback) =>
        double.TryParse(
            store.GetString(key),
            NumberStyles.Float,
            CultureInfo.InvariantCulture,
            out var value
        )
            ? value
            : fallback;

    static DateTime ReadDate(IStore store, string key, DateTime fallback)
    {
        var ticks = ReadLong(store, key, -1);
        return ticks >= 0 && ticks <= DateTime.MaxValue.Ticks
            ? new DateTime(ticks, DateTimeKind.Utc)
            : fallback;
    }

    static void WriteDate(IStore store, string key, DateTime value) =>
        WriteLong(
            store,
            key,
            (value.Kind == DateTimeKind.Local ? value.ToUniversalTime() : value).Ticks
        );

    static string Text(IFormattable value) => value.ToString(null, CultureInfo.InvariantCulture);
}
