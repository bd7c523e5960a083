using Tormel.Game.Features.Modes.Framework.Visuals;

namespace Tormel.Game.Features.Modes.Framework;

/// <summary>
/// Turns a block golden that helps on, once the player has tapped none for a while. It pays nothing: else waiting would
/// make coins without end.
/// </summary>
sealed class IdleHint
{
    readonly CountdownTimer timer;
    readonly Func<GameEntity?> choose;

    /// <summary>The golden block, if there is one now.</summary>
    public GameEntity? Block { get; private set; }

    /// <param name="scope">The level that it is for.</param>
    public IdleHint(Scope scope, float seconds, Func<GameEntity?> choose)
    {
        this.choose = choose;
        timer = new(seconds, Shine);
        scope.OnEnd(timer.Destroy);
    }

    /// <summary>The player has tapped a block.</summary>
    public void Restart()
    {
        SetGolden(false);
        Block = null;
        timer.Restart();
    }

    void Shine()
    {
        Block = choose();
        SetGolden(true);
    }

    void SetGolden(bool isGolden)
    {
        if (Block is { isEnabled: true, hasView: true, view.Value: DressedBlockView view })
            view.IsGolden = isGolden;
    }
}
