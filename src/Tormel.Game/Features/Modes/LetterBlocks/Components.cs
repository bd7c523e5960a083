using Tormel.Game.Features.Modes.LetterBlocks;

public sealed class LetterBlockComponent : IComponent;

[Event(Self)]
public sealed class LetterBlockLetterComponent : IComponent
{
    public char Value;
}

[Event(Self)]
public sealed class LetterBlockPressedComponent : IComponent;

[Unique]
public sealed class LetterBlockExtraLivesComponent : IComponent
{
    public int Value;
}

/// <summary>The level's words in their order.</summary>
[Unique]
public sealed class LetterBlocksWordQueueComponent : IComponent
{
    public List<string> Value;
}

/// <summary>How far the present word is spelled.</summary>
[Unique, Event(Any)]
public sealed class LetterBlocksCurrentWordComponent : IComponent
{
    public string Word;
    public int Progress;
    public LetterBlockStatus Status;
}

/// <summary>The place of the present word in the queue.</summary>
[Unique, Event(Any)]
public sealed class LetterBlocksCurrentWordIdComponent : IComponent
{
    public int Value;
}

/// <summary>Ranks won during the level.</summary>
[Unique]
public sealed class LetterBlocksRankUpPerLevelComponent : IComponent
{
    public int Value;
}
