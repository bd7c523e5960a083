namespace Tormel.Game.Base.Ui.Attention;

/// <summary>Moves for one round whenever it is its turn: of several on the screen, one moves at a time.</summary>
public abstract class TurnTaking : UiAnimation
{
    LoopAnimation? round;

    /// <summary>The lowest moves first.</summary>
    public int Order { get; init; }

    /// <summary>Moves for one round.</summary>
    internal void Move()
    {
        round ??= new(Host.Current.Scope, Node, Build) { Unscaled = true, Rounds = 1 };
        round.Play();
    }

    internal void Rest() => round?.Stop();

    protected override void Begin() => BadgeTurns.Join(this);

    protected override void End(float seconds)
    {
        BadgeTurns.Leave(this);
        Rest();
    }
}
