namespace Tormel.Game.Levels.Recording;

public enum InputType
{
    Tap,
    Drag,
}
