using Tormel.Game;
using Tormel.Game.Base.Tuning;

namespace Tormel.Social;

/// <summary>The server in use and what the game needs to prove who it is.</summary>
/// <param name="Host">Empty where no server is set.</param>
/// <param name="ChatHost">Empty where no chat is set.</param>
sealed record SocialServer(string Host, string ChatHost, string GameId, string Secret)
{
    /// <summary>Signs requests. It comes from the player's own values or the environment, and goes nowhere.</summary>
    const string SecretValue = "SocialServer_Secret";
    const string SecretVariable = "TORMEL_SOCIAL_SECRET";

    public static SocialServer Current
    {
        get
        {
            var config = Configs.SocialServer;
            var isProduction =
                Social.Instance.SocialConfig.KestruneEnvironment == KestruneEnvironment.Production;
            return new(
                (isProduction ? config.ProductionHost : config.DevelopmentHost).TrimEnd('/'),
                (isProduction ? config.ProductionChatHost : config.DevelopmentChatHost).TrimEnd(
                    '/'
                ),
                config.GameId,
                RemoteConfig
                    .GetInstance()
                    .Get(SecretValue, Environment.GetEnvironmentVariable(SecretVariable) ?? "")
            );
        }
    }

    public bool CanSign => GameId.Length > 0 && Secret.Length > 0;

    /// <summary>A log or an error message that writes the whole record must not give the secret away.</summary>
    public override string ToString() => Host;
}
