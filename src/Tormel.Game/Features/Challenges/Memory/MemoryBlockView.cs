using Tormel.Game.Features.Modes.Framework.Visuals;

namespace Tormel.Game.Features.Challenges.Memory;

/// <summary>
/// All alike as long as the order is hidden, like cards that lie face down; then those of the sequence show their numbers.
/// </summary>
[ViewAsset("MemoryBlock")]
sealed class MemoryBlockView
    : DressedBlockView,
        IMemoryStepListener,
        IAnyMemoryOrderHiddenListener,
        IAnyWrongMemoryGuessListener
{
    /// <summary>Seconds until the first number is seen, and from each to the next.</summary>
    const float RevealStep = 0.2f;

    /// <summary>Seconds in which the blocks of a new level come together.</summary>
    const float Arriving = 0.5f;

    /// <summary>Seconds for each cell that a wave is away from the tapped block.</summary>
    const float WaveStep = 0.15f;

    static readonly Color back = Color.Hex(0xF1ECFF);
    static readonly Color backRim = Color.Hex(0x9B84FF);
    static readonly Color wrong = Color.Hex(0xEE4544);

    Color? face;
    int step;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        (face, step) = (null, MemorySequence.None);
        base.Link(contexts, entity);
        Scope.Listen<IMemoryStepListener>(this, entity);
        Scope.Listen<IAnyMemoryOrderHiddenListener>(this);
        Scope.Listen<IAnyWrongMemoryGuessListener>(this);
    }

    protected override void Dress()
    {
        (Body.Rim, Body.ArrowColor, Body.Color) = (0.1f, backRim, back);
        if (face is not { } color)
            return;
        (Body.Color, Body.ArrowColor) = (color, Color.Lerp(color, Color.White, 0.45f));
        if (step > 0)
            Body.Sign = new($"{step}", Color.White, 0.66f);
    }

    /// <summary>A new sequence: the numbers come up one after the other.</summary>
    public void OnMemoryStep(GameEntity entity, int value)
    {
        step = value;
        if (value > 0)
            After(RevealStep * value + (entity.isFadingIn ? Arriving : 0), () =>
                TurnUp(MemoryService.GetMemoryColor(value))
            );
        else
            TurnDown();
    }

    public void OnAnyMemoryOrderHidden(GameEntity entity)
    {
        if (face != null && !LinkedEntity.isMovedOut)
            After(WaveFrom(Contexts.game.correctMemoryGuessEntity), TurnDown);
    }

    /// <summary>What would have been right is seen now, spreading from the block that was wrong.</summary>
    public void OnAnyWrongMemoryGuess(GameEntity entity)
    {
        if (entity == LinkedEntity || LinkedEntity.isMovedOut)
            TurnUp(wrong);
        else if (step > 0)
            After(WaveFrom(entity), () => TurnUp(MemoryService.GetMemoryColor(step)));
    }

    /// <summary>A wrong block stays where it is, whatever way it has; a right one shows its number as it leaves.</summary>
    public override void OnMove(GameEntity entity, Vector3 throughPoint)
    {
        if (entity.isWrongMemoryGuess)
            return;
        if (entity.isCorrectMemoryGuess)
            TurnUp(MemoryService.GetMemoryColor(step));
        base.OnMove(entity, throughPoint);
    }

    void After(float seconds, Action turn) => Scope.After(seconds, turn, slot: "turn");

    float WaveFrom(GameEntity? block) =>
        block is { hasOrientation: true }
            ? WaveStep
                * Vector3.Distance(block.orientation.Position, LinkedEntity.orientation.Position)
            : 0;

    void TurnUp(Color color)
    {
        face = color;
        UpdateBlocks();
        Gestures.Gleam();
        Timeline.In(Scope).Then(Tweens.PunchScale(Visuals.Node, new Vector3(0.15f), 0.3f));
    }

    void TurnDown()
    {
        face = null;
        UpdateBlocks();
    }
}
