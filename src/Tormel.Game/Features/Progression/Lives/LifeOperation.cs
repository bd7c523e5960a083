namespace Tormel.Game.Features.Progression.Lives;

public enum LifeOperation
{
    Add,

    /// <summary>Adds two lives a heart where hearts have halves.</summary>
    AddFullHearts,
    Subtract,
    Set,
}
