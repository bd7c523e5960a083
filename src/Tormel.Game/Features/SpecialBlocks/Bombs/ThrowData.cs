namespace Tormel.Game.Features.SpecialBlocks.Bombs;

/// <summary>A curve through the air and the seconds that it takes.</summary>
public readonly record struct ThrowData(
    Vector3 Start,
    Vector3 Control,
    Vector3 End,
    float Duration
);
