using Tormel.Game.Levels.Recording;

/// <summary>Recorded taps and drags.</summary>
[Unique]
public sealed class InputDataComponent : IComponent
{
    public InputDataContainer Value;
}
