namespace Tormel.Game.Builder.Entry;

/// <summary>Remembers that the player has been in the builder.</summary>
sealed class SeenByPlayerUserDataSystem(Contexts contexts)
    : UnfilteredReactiveSystem<AppEntity>(contexts.app, AppMatcher.BrisquellSeenByPlayer.Added()),
        IInitializeSystem
{
    static readonly Saved<int> seen = new("BrisquellIdle.SeenByPlayer", 0);

    public void Initialize() => contexts.app.isBrisquellSeenByPlayer = seen.Value == 1;

    protected override void Trigger() => seen.Value = contexts.app.isBrisquellSeenByPlayer ? 1 : 0;
}
