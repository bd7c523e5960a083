using Tormel.Game.Blocks.Rules;

[Event(Self)]
public sealed class BlockTypeComponent : IComponent
{
    [EntityIndex]
    public BlockType Value;
}

/// <summary>Which variant of the type's model is shown.</summary>
public sealed class ModelIndexComponent : IComponent
{
    public int Value;
}

public sealed class ColorComponent : IComponent
{
    public Color Value;
}

/// <summary>A colour that takes the place of the skin's.</summary>
[Event(Self), Event(Self, Removed)]
public sealed class ForcedColorComponent : IComponent
{
    public Color Value;
}

/// <summary>The block is still appearing.</summary>
[Event(Self)]
public sealed class FadingInComponent : IComponent;

/// <summary>Every block of the level has appeared.</summary>
[Unique]
public sealed class AllFadeInCompleteComponent : IComponent;

/// <summary>The block keeps its own look whatever the skin.</summary>
public sealed class UnskinnableBlockComponent : IComponent;

public sealed class SpawnTimeComponent : IComponent
{
    public float Value;
}
