namespace Tormel.Game.Builder.Input;

/// <summary>Kinds of touch that the board takes.</summary>
[Flags]
public enum InputState
{
    None = 0,
    SpawnButton = 1,
    ResourceNodes = 2,
    Stacks = 4,
    UnlockButton = 8,
    Drag = 16,
    All = int.MaxValue,
}
