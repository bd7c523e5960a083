using Tormel.Engine;
using Tormel.Engine.Time;
using Tormel.Game.Base.Tuning;
using Tormel.Social.Chat;
using Tormel.Social.Profiles;

namespace Tormel.Social;

/// <summary>
/// The player's place among others. Nothing of it runs before <see cref="Init"/>, and without a server in the player's
/// own values every call refuses at once.
/// </summary>
public sealed class Social : Singleton<Social>
{
    const string PlayerDataStoreKey = "SocialDataStorePlayerDataStoreKey";

    readonly SocialIdPlayerCache others = new();
    Player? player;

    public Action? OnInitializeCallback { get; set; }
    public Action<string>? OnInitializeFailedCallback { get; set; }

    public SocialConfig SocialConfig { get; private set; } = new(KestruneEnvironment.Production);

    /// <summary>The server has told who the player is. Offline, a player known from before will do.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>Asks the server who the player is. One of the two callbacks tells how it went.</summary>
    public async void Init(SocialConfig socialConfig)
    {
        SocialConfig = socialConfig;
        if (IsInitialized)
        {
            Fail("Multiple init requested");
            return;
        }
        var answer = await SocialRequests.Instance.Post<Player>(
            SocialPaths.Player,
            new PlayerRequest(),
            SocialRequests.Timeout("social_player_timeout", 5)
        );
        // One that names nobody comes from something else on the way.
        if (answer is { Error: null, Data: { SocialId.Length: > 0 } known })
        {
            SetPlayer(known);
            try
            {
                Succeed();
            }
            finally
            {
                IsInitialized = true;
            }
        }
        else if (answer.Refusal != null || GetPlayer().SocialId.Length == 0)
            Fail(answer.Refusal?.Msg ?? answer.Error ?? "The answer names no player.");
        else
            Succeed();
    }

    /// <summary>The player as last known.</summary>
    public Player GetPlayer() =>
        player ??= SocialDataStore.Load<Player>(PlayerDataStoreKey) ?? new Player();

    /// <inheritdoc cref="SocialIdPlayerCache.GetPlayer"/>
    public void GetPlayer(
        string socialId,
        Action<Player?>? response,
        Action<string>? onFailed = null,
        Action<string>? onError = null
    ) => others.GetPlayer(socialId, response, onFailed, onError);

    /// <summary>Changes name, picture, content, status and badge. They count here once the server has agreed.</summary>
    /// <param name="onFailed">The server refused.</param>
    /// <param name="onError">There was no usable answer.</param>
    public async void UpdatePlayer(
        Player newPlayer,
        Action? onSuccess,
        Action<string>? onFailed = null,
        Action<string>? onError = null
    )
    {
        var answer = await SocialRequests.Instance.Post<Player>(
            SocialPaths.PlayerSave,
            new PlayerUpdateRequest(newPlayer)
        );
        answer.Tell(
            confirmed =>
            {
                // Some answers only agree, without the player.
                SetPlayer(
                    confirmed is { SocialId.Length: > 0 }
                        ? confirmed
                        : GetPlayer() with
                        {
                            PlayerName = newPlayer.PlayerName,
                            ProfilePicture = newPlayer.ProfilePicture,
                            Content = newPlayer.Content,
                            Status = newPlayer.Status,
                            Badge = newPlayer.Badge,
                        }
                );
                onSuccess?.Invoke();
            },
            onFailed,
            onError
        );
    }

    void SetPlayer(Player value)
    {
        player = value;
        SocialDataStore.Save(PlayerDataStoreKey, value);
    }

    void Succeed()
    {
        if (RemoteConfig.GetInstance().GetBool("kestrune_chat_enabled", false))
            TeamChatManager.GetCurrentTeamChatAsync().FireAndForget();
        OnInitializeCallback?.Invoke();
    }

    void Fail(string error)
    {
        Log.Error($"The social client can't begin: {error}");
        OnInitializeFailedCallback?.Invoke(error);
    }
}
