using System.Security.Cryptography;
using System.Text.Json;
using Tormel.Engine;
using Tormel.Engine.Storage;

namespace Tormel.Social;

/// <summary>
/// Records of the server that are kept in the saved game for times without a connection. They tell of people, so they
/// can only be read with the server's secret, which isn't kept there.
/// </summary>
static class SocialDataStore
{
    /// <summary>In bytes. A longer record would make every save of the game slow.</summary>
    const int Longest = 300_000;

    /// <summary>One that is far too long isn't kept: the one from before stays.</summary>
    public static void Save<T>(string key, T data)
    {
        var text = JsonSerializer.SerializeToUtf8Bytes(data, SocialJson.Options);
        if (text.Length <= Longest)
            Host.Current.Store.SetString(
                key,
                SealedText.Close(text, SocialServer.Current.Secret, key)
            );
        else
            Log.Warn($"{key} is too long to be kept: {text.Length} bytes");
    }

    /// <summary>Nothing without a record, and for one that is damaged or was closed with another secret.</summary>
    public static T? Load<T>(string key)
        where T : class
    {
        var text = Host.Current.Store.GetString(key);
        // The first versions left it open.
        if (text.StartsWith('{'))
        {
            if (!SafeJson.TryParse<T>(text, out var open, SocialJson.Options))
                Host.Current.Store.Delete(key);
            else
                Save(key, open);
            return open;
        }
        try
        {
            return text.Length == 0
                ? null
                : JsonSerializer.Deserialize<T>(
                    SealedText.Open(text, SocialServer.Current.Secret, key),
                    SocialJson.Options
                );
        }
        catch (Exception error)
            when (error is CryptographicException or FormatException or JsonException)
        {
            Log.Error($"What was kept of the social server as \"{key}\" can't be read");
            return null;
        }
    }
}
