using Tormel.Game.Features.Modes.Framework;

/// <summary>Every mode by its id.</summary>
[GameMode, Unique]
public sealed class GameModesListComponent : IComponent
{
    public Dictionary<string, GameModeConfig> Value;
}

/// <summary>The id of the mode being played.</summary>
[GameMode, Unique, Event(Any)]
public sealed class ActiveModeComponent : IComponent
{
    public string Value;
}

/// <summary>What the mode being played is made of.</summary>
[GameMode, Unique]
public sealed class GameModeConfigComponent : IComponent
{
    public GameModeConfig Value;
}

/// <summary>The mode is over, and how.</summary>
[GameMode, Unique, Event(Any)]
public sealed class GameModeEndComponent : IComponent
{
    public GameModeEndType GameModeEndType;
    public GameModeConfig GameModeConfig;
}

[GameMode, Unique]
public sealed class GameModeCurrentLevelComponent : IComponent
{
    public int Value;
}

[GameMode, Unique, Cleanup(DestroyEntity, Order = 5)]
public sealed class GameModeLoadLevelComponent : IComponent;

/// <summary>The level that was loaded, which may differ from the current one.</summary>
[GameMode, Unique]
public sealed class GameModeLoadedLevelIdComponent : IComponent
{
    public int Value;
}

/// <summary>The level that was built anew rather than resumed.</summary>
[GameMode, Unique]
public sealed class GameModeLoadedLevelIndexComponent : IComponent
{
    public int Value;
}

[GameMode, Unique]
public sealed class GameModeLevelStateSaveComponent : IComponent
{
    public GameModeLevelStateSave Value;
}

[GameMode, Unique, Event(Any)]
public sealed class GameModeRemainingMovesComponent : IComponent
{
    public int Value;
}

[GameMode, Unique]
public sealed class LevelModuleConfigComponent : IComponent
{
    public LevelModuleConfig Value;
}

[GameMode, Unique]
public sealed class DefaultGameModeUiConfigComponent : IComponent
{
    public DefaultGameModeUiConfig Value;
}

/// <summary>Made for the mode; it goes when the mode ends.</summary>
public sealed class GameModeUiComponent : IComponent;

/// <summary>The bar with quit and restart.</summary>
public sealed class GameModeOperationsUiComponent : IComponent;

/// <summary>Icons are dark on this mode's background.</summary>
public sealed class GameModeUiDarkModeComponent : IComponent;

public sealed class OperationUiRestartButtonActiveComponent : IComponent;

[GameMode, Unique]
public sealed class ForceSkinConfigComponent : IComponent
{
    public ForceSkinModuleConfig Value;
}

/// <summary>The player's own skins, to be put back when the mode ends.</summary>
[GameMode, Unique]
public sealed class GameModeUserSelectedSkinsComponent : IComponent
{
    public GameModeSkinData[] Value;
}

[GameMode, Unique]
public sealed class IncomeConfigComponent : IComponent
{
    public IncomeConfig Value;
}

/// <summary>Coins that the mode's level pays.</summary>
[GameMode, Unique]
public sealed class TotalGameModeIncomeComponent : IComponent
{
    public int Value;
}

[GameMode, Cleanup(DestroyEntity, Order = 6)]
public sealed class IncreaseGameModeIncomeComponent : IComponent
{
    public int Value;
}

[GameMode, Cleanup(DestroyEntity, Order = 4)]
public sealed class DecreaseGameModeIncomeComponent : IComponent
{
    public int Value;
}

[GameMode, Unique]
public sealed class LevelCompletePopupConfigComponent : IComponent
{
    public LevelCompletePopupConfig Value;
}

[GameMode, Unique]
public sealed class ShowInterstitialOnModeExitConfigComponent : IComponent
{
    public ShowInterstitialOnExitConfig Value;
}
