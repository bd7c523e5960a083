namespace Tormel.Game.Social;

/// <summary>Records of the server that are kept in the saved game, in the server's own form.</summary>
static class SocialDataStore
{
    public static void Save<T>(string key, T data) => SafeJson.Write(key, data, SocialJson.Options);

    /// <summary>Nothing without a record, and for a damaged one.</summary>
    public static T? Load<T>(string key)
        where T : class => SafeJson.Read<T>(key, out var data, SocialJson.Options) ? data : null;
}
