namespace Tormel.Social.Profiles;

/// <summary>Other players by their id. Each is asked for once and then remembered until the game ends.</summary>
public sealed class SocialIdPlayerCache
{
    readonly Dictionary<string, Player?> players = [];

    public bool IsPlayerCached(string socialId, out Player? player) =>
        players.TryGetValue(socialId, out player);

    public void CachePlayer(string socialId, Player? player) => players[socialId] = player;

    /// <param name="onResponse">Called at once for a player who is remembered.</param>
    /// <param name="onFailed">The server refused.</param>
    /// <param name="onError">There was no usable answer.</param>
    public async void GetPlayer(
        string socialId,
        Action<Player?>? onResponse,
        Action<string>? onFailed,
        Action<string>? onError
    )
    {
        if (IsPlayerCached(socialId, out var known))
        {
            onResponse?.Invoke(known);
            return;
        }
        var answer = await SocialRequests.Instance.Post<Player>(
            SocialPaths.PlayerDetail.Replace("{socialId}", Uri.EscapeDataString(socialId)),
            new PlayerRequest()
        );
        if (answer.Refusal is { } refusal)
            onFailed?.Invoke(refusal.Msg);
        else if (!answer.IsSuccess)
            onError?.Invoke(answer.ErrorMessage);
        else
        {
            CachePlayer(socialId, answer.Data);
            onResponse?.Invoke(answer.Data);
        }
    }
}
