namespace Tormel.Game.Blocks.Effects;

/// <summary>Plays a skin's effects for one block. It goes with the model that it belongs to.</summary>
sealed class BlockEvents(
    Scope scope,
    GameEntity block,
    BlockEventLooks looks,
    Node body,
    Color color
)
    : Behaviour,
        IMoveListener,
        IInvalidMoveListener,
        IBumpListener,
        IFadingInListener,
        ITouchedBlockListener
{
    readonly IDisposable[] listening = new IDisposable[5];

    protected override void OnCreate()
    {
        listening[0] = scope.Listen<IMoveListener>(this, block);
        listening[1] = scope.Listen<IBumpListener>(this, block);
        listening[2] = scope.Listen<IFadingInListener>(this, block);
        listening[3] = scope.Listen<ITouchedBlockListener>(this, block);
        listening[4] = scope.Listen<IInvalidMoveListener>(this, block);
    }

    protected override void OnDestroy()
    {
        foreach (var listener in listening)
            listener?.Dispose();
    }

    public void OnBump(GameEntity entity, Vector3 direction)
    {
        // Who was tapped hits with its front, all others are hit from behind.
        Play(looks.Bumped, entity.hasInvalidMove ? direction : -direction);
        if (looks.Glows)
            Emission.SetEcho(body, color);
    }

    public void OnMove(GameEntity entity, Vector3 throughPoint)
    {
        var back = entity.orientation.Position - throughPoint;
        Play(looks.Moved, back);
        if (entity.isMovedOut)
            Play(looks.Solved, back);
        Glow();
    }

    /// <summary>Who can't move lights up all the same: the tap was seen.</summary>
    public void OnInvalidMove(GameEntity entity, Vector3 value) => Glow();

    public void OnFadingIn(GameEntity entity) => Play(looks.Spawning, default);

    public void OnTouchedBlock(GameEntity entity) => Play(looks.Tapped, default);

    void Glow()
    {
        if (!looks.Glows)
            return;
        Emission.SetEmission(body, color);
        Emission.SetEcho(body, color);
    }

    /// <param name="side">The side of the block where it happens; none for its middle.</param>
    void Play(BlockEffect? effect, Vector3 side)
    {
        if (effect == null)
            return;
        if (effect.Sound is { } sound)
            Sounds.Play(sound, block.isMovedByOthers ? TormelSound.FromAfar : 1);
        var edge = side == Vector3.Zero ? side : Vector3.Normalize(side) / 2;
        if (effect.Bits is { } bits)
            Bits.Burst(bits, body.Position + edge, color);
    }
}
