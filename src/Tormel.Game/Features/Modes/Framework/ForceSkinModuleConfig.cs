namespace Tormel.Game.Features.Modes.Framework;

/// <summary>Looks that a mode puts in place of the player's.</summary>
public sealed record ForceSkinModuleConfig : IGameModeModuleConfig
{
    public bool ForceColor { get; init; }
    public Color ColorToForce { get; init; }
    public bool ForceSkin { get; init; }

    /// <summary>Seconds before each skin.</summary>
    public float SkinChangeDelay { get; init; } = 0.13f;
    public IReadOnlyList<GameModeSkinData> SkinsToForce { get; init; } = [];
    public bool ForceBackground { get; init; }
    public Color BackgroundColor { get; init; }

    public void Init(Contexts contexts) => contexts.gameMode.ReplaceForceSkinConfig(this);

    public void OnModeExit(Contexts contexts)
    {
        if (contexts.gameMode.hasForceSkinConfig)
            contexts.gameMode.RemoveForceSkinConfig();
    }
}
