using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Crates;
using Tormel.Game.Builder.Evolution;
using Tormel.Game.Builder.Vines;

namespace Tormel.Game.Builder.Objects;

/// <summary>
/// What a tap on the board does. In one frame a tap fills a stack, the stack becomes a new thing, and the new thing hits the
/// vines beside it.
/// </summary>
sealed class BoardObjectFeature : Feature
{
    public BoardObjectFeature(Contexts contexts)
    {
        Add(new ActivateBoardObjectSystem(contexts));
        Add(new StackDepletedSystem(contexts));
        Add(new EvolutionSystem(contexts));
        Add(new RewardEvolutionToHouseSystem(contexts));
        Add(new ObscurementSystem(contexts));
        Add(new AdjustLockedAreaLevelDisplaysSystem(contexts));
        Add(new RefreshSpawnChestOptionsSystem(contexts));
        Add(new UnlockVineSystem(contexts));
    }
}
