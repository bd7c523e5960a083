namespace Tormel.Game.Base.App;

/// <summary>Whether the player can play: the splash screen stays until then.</summary>
public sealed class GameStateService : Singleton<GameStateService>
{
    bool isGameReady;

    public event Action<bool>? ReadyChanged;

    public bool IsGameReady
    {
        get => isGameReady;
        set
        {
            if (isGameReady == value)
                return;
            isGameReady = value;
            ReadyChanged?.Invoke(value);
        }
    }
}
