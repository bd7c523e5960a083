/*
 * Sets the camera scroll to 0 at start and again when a board is loaded, giving BoardCamera a
 * value to work from.
 */
namespace Tormel.Game.Builder.Camera;

sealed class ResetScrollSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.LoadedBoard.Added()
    ),
        IInitializeSystem
{
    public void Initialize() => contexts.brisquell.ReplaceCameraScroll(0);

    protected override void Trigger() => contexts.brisquell.ReplaceCameraScroll(0);
}
