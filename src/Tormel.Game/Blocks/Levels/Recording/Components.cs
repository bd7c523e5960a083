using Tormel.Game.Blocks.Levels.Recording;

/// <summary>Recorded taps and drags.</summary>
[Unique]
public sealed class InputDataComponent : IComponent
{
    public InputDataContainer Value;
}

[Unique]
public sealed class RecordInputComponent : IComponent
{
    public bool IsRecording;
}

[Unique]
public sealed class RecordStartTimeComponent : IComponent
{
    public float Value;
}

[Unique]
public sealed class LevelCheatsInputDisabledComponent : IComponent;
