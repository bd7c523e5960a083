namespace Tormel.Game.Features.Modes.Framework;

/// <summary>The ways of leaving a mode that are followed by a break.</summary>
public sealed record ShowInterstitialOnExitConfig : IGameModeModuleConfig
{
    public IReadOnlyList<GameModeEndType> ShowInterstitialAtStates { get; init; } = [];

    /// <summary>Takes the place of the mode's own name in events.</summary>
    public string TrackingIdOverride { get; init; } = "";

    public void Init(Contexts contexts) =>
        contexts.gameMode.ReplaceShowInterstitialOnModeExitConfig(this);

    public void OnModeExit(Contexts contexts)
    {
        if (contexts.gameMode.hasShowInterstitialOnModeExitConfig)
            contexts.gameMode.RemoveShowInterstitialOnModeExitConfig();
    }
}
