namespace Tormel.Game.Base.Web;

/// <summary>Where the social server is. The game ships without one; players who run one name it in their own values.</summary>
[Config("SocialServer")]
public interface ISocialServerConfig
{
    /// <summary>Such as "https://social.example"; empty = there is no server, and every call refuses at once.</summary>
    [Remote]
    string ProductionHost { get; }

    /// <summary>The one for trying things out.</summary>
    [Remote]
    string DevelopmentHost { get; }

    /// <summary>Such as "wss://chat.example"; empty = no chat.</summary>
    [Remote]
    string ProductionChatHost { get; }

    [Remote]
    string DevelopmentChatHost { get; }

    /// <summary>The name under which the server knows the game.</summary>
    [Remote]
    string GameId { get; }
}
