using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Idle;

/// <summary>Writes what the buildings of the board are like, after every change of one.</summary>
sealed class SaveIdleSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.IdleTimer.Added(),
        BrisquellMatcher
            .AllOf(BrisquellMatcher.IdleTimer, BrisquellMatcher.BoardPosition)
            .AddedOrRemoved(),
        BrisquellMatcher.SaveSystemEnabled.Added()
    )
{
    protected override void Trigger()
    {
        if (contexts.brisquell is { isSaveSystemEnabled: true, hasLoadedBoard: true } builder)
            SafeJson.Write(
                builder.loadedBoard.Value.IdleSaveKey,
                SaveGameService.GetIdleSaveData(contexts)
            );
    }
}
