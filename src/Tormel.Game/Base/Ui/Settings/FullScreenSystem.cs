using Tormel.Engine.Input;

namespace Tormel.Game.Base.Ui.Settings;

/// <summary>F11 fills the display with the game and gives it back. The next start is the same.</summary>
public sealed class FullScreenSystem : IInitializeSystem, IExecuteSystem
{
    static readonly Saved<bool> wanted = new("Tormel.FullScreen", false);

    public static bool IsOn
    {
        get => wanted.Value;
        set => Host.Current.Screen.FillsDisplay = wanted.Value = value;
    }

    public void Initialize() => Host.Current.Screen.FillsDisplay = IsOn;

    public void Execute()
    {
        if (Host.Current.Keyboard.Pressed(Key.F11))
            IsOn = !IsOn;
    }
}
