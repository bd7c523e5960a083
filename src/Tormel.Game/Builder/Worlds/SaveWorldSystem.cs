namespace Tormel.Game.Builder.Worlds;

/// <summary>In the very moment in which a world is left, so that nobody comes back to one that is empty.</summary>
sealed class SaveWorldSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.SelectedWorld.Added()
    )
{
    protected override void Trigger() =>
        WorldFeature.WorldIndex.Value = contexts.brisquell.selectedWorld.Value;
}
