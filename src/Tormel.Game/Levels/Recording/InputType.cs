namespace Tormel.Game.Levels.Recording;

public enum InputType
{
    Move,
    Click,
    DragAndDrop,
}
