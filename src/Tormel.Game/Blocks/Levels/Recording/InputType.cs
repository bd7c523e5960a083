namespace Tormel.Game.Blocks.Levels.Recording;

public enum InputType
{
    Move,
    Click,
    DragAndDrop,
}
