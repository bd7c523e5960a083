/*
 * Selects the saved world at the start, clamped to the range of the configured worlds.
 */
namespace Tormel.Game.Builder.Worlds;

sealed class LoadWorldSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() =>
        contexts.brisquell.ReplaceSelectedWorld(
            Math.Clamp(WorldFeature.WorldIndex.Value, 0, Configs.BrisquellWorld.Worlds.Count - 1)
        );
}
