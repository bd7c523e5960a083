namespace Tormel.Game.App;

/// <summary>Whether the player can play: the splash screen stays until then.</summary>
public sealed class GameStateService
{
    static GameStateService? instance;

    bool isGameReady;

    static GameStateService() => Statics.OnReset(static () => instance = null);

    public static GameStateService Instance => instance ??= new GameStateService();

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
