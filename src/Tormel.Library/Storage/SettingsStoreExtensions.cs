using Tormel.Library.Time;

namespace Tormel.Library.Storage;

/// <summary>Kinds of values that a store doesn't know by itself.</summary>
public static class SettingsStoreExtensions
{
    public static void SetLong(this IStore store, string key, long value) =>
        store.SetString(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>An error when there is none.</summary>
    public static long GetLong(this IStore store, string key) =>
        long.Parse(store.GetString(key), CultureInfo.InvariantCulture);

    public static long GetLong(this IStore store, string key, long defaultValue) =>
        store.Has(key) ? store.GetLong(key) : defaultValue;

    public static void SetEnum<T>(this IStore store, string key, T value)
        where T : struct, Enum =>
        store.SetInt(key, Convert.ToInt32(value, CultureInfo.InvariantCulture));

    /// <summary>Also a value that the enumeration doesn't name.</summary>
    public static T GetEnum<T>(this IStore store, string key, T defaultValue = default)
        where T : struct, Enum =>
        (T)
            Enum.ToObject(
                typeof(T),
                store.GetInt(key, Convert.ToInt32(defaultValue, CultureInfo.InvariantCulture))
            );
}

/// <summary>Values of the running game's own store.</summary>
public static class SettingsStoreUtils
{
    static IStore Store => Host.Current.Store;

    public static void SetDouble(string key, double value) =>
        Store.SetString(key, value.ToString("R", CultureInfo.InvariantCulture));

    /// <summary>A comma counts as a point.</summary>
    public static double GetDouble(string key, double defaultValue = -1)
    {
        var text = Store.GetString(key);
        return text.Length == 0
            ? defaultValue
            : double.Parse(text.Replace(',', '.'), NumberStyles.Any, CultureInfo.InvariantCulture);
    }

    /// <summary>As it reads, whatever its kind: hand in universal time.</summary>
    public static void SetDateTime(string key, DateTime dateTime) =>
        SetDouble(key, dateTime.DateTimeToUnixTimeStamp());

    public static DateTime GetDateTime(string key, DateTime defaultValue = default) =>
        GetDouble(key) is >= 0 and var seconds
            ? DateTimeUtils.UnixTimeStampToDateTime(seconds)
            : defaultValue;

    public static void SetBool(string key, bool value) => Store.SetInt(key, value ? 1 : 0);

    public static bool GetBool(string key, bool defaultValue = false) =>
        Store.GetInt(key, defaultValue ? 1 : 0) == 1;
}

public enum DataType
{
    Integer,
    String,
    Float,
}

public sealed record SettingsStoreEntry(DataType DataType, string Key, object Value);

public static class GetAllSettingsStoreUtil
{
    /// <summary>Everything that the running game has stored.</summary>
    public static List<SettingsStoreEntry> GetAllSettingsStore()
    {
        var store = Host.Current.Store;
        return [.. store.Keys.Select(Read)];

        SettingsStoreEntry Read(string key)
        {
            // A value of another kind than asked for reads as absent.
            if (store.GetInt(key, 0) is var number && store.GetInt(key, 1) == number)
                return new(DataType.Integer, key, number);
            if (store.GetFloat(key, 0) is var value && store.GetFloat(key, 1) == value)
                return new(DataType.Float, key, value);
            return new(DataType.String, key, store.GetString(key));
        }
    }
}
