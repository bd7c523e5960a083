/*
 * Selects a board of the current world, by the saved key or else the first in its sequence, and
 * requests its load. The selected world must be set before this runs.
 */
namespace Tormel.Game.Builder.Board;

/// <summary>Begins where the player was last.</summary>
sealed class SelectBoardSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        var builder = contexts.brisquell;
        var world = Configs.BrisquellWorld.GetWorld(builder.selectedWorld.Value)!;
        var index = RememberBoardSystem.BoardKey is { Exists: true, Value: var key }
            ? world.GetBoardIndexSafe(key, BoardService.LastBoardIndex.Value)
            : 0;
        // The selection comes before the request, because CreateBoardSystem reads it when loading.
        builder.ReplaceSelectedBoard(world.Sequence[index].SaveKey, BoardType.World);
        builder.CreateEntity().isRequestBoardLoad = true;
    }
}
