using Tormel.Game.Features.Modes.ColoredBlocks;
using Tormel.Game.Features.Modes.Framework;

[Config, Unique]
public sealed class ColorModeGameModeConfigComponent : IComponent
{
    public GameModeConfig Value;
}

/// <summary>The colour that the block counts for.</summary>
[Event(Self)]
public sealed class ColorModeBlockColorComponent : IComponent
{
    public ObjectiveColor Value;
}

/// <summary>One entity a colour: how many of its blocks are still to clear.</summary>
[Event(Any)]
public sealed class ColorObjectiveComponent : IComponent
{
    public Color Color;
    public int Count;
}

[Unique]
public sealed class TotalColorObjectiveCountComponent : IComponent
{
    public int Value;
}

/// <summary>Moves left.</summary>
[Unique, Event(Any)]
public sealed class ColorModeMoveCountComponent : IComponent
{
    public int Value;
}

[Unique]
public sealed class ColorModeUsedMovesCountComponent : IComponent
{
    public int Value;
}

/// <summary>Deals the colours, the same way at each try.</summary>
[Unique]
public sealed class ColorModeRandomServiceComponent : IComponent
{
    public RandomService Value;
}

[Unique]
public sealed class ColorModeIconNotificationActiveComponent : IComponent;

[Unique]
public sealed class CurrentColorModeLevelDataComponent : IComponent
{
    public ColorModeLevelData Value;
    public int LevelIndex;
}
