using Tormel.Game.Levels.Saving;

/// <summary>What is left of a level in progress.</summary>
[Unique]
public sealed class LevelStateSaveComponent : IComponent
{
    public LevelStateSave Value;
}
