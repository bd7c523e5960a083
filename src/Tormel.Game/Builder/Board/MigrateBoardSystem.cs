namespace Tormel.Game.Builder.Board;

/// <summary>Boards that were renamed keep what was saved of them.</summary>
sealed class MigrateBoardSystem : IInitializeSystem
{
    public void Initialize()
    {
        foreach (var world in Configs.BrisquellWorld.Worlds)
        foreach (var board in world.Sequence)
            board.AttemptFullFallback();
    }
}
