using Tormel.Engine.Maths;
using Tormel.Entities;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Bench.Entities;

/// <summary>A frame in which a thousand blocks change, are heard of and are cleaned up. It must leave no garbage.</summary>
sealed class BusyFrame : ISection, IBlockTypeListener
{
    const int Count = 1_000;

    /// <summary>Counts the blocks that were turned.</summary>
    sealed class TurnedSystem(Contexts contexts)
        : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.MoveDirection.Added())
    {
        int turned;

        protected override bool Filter(GameEntity entity) => entity.hasMoveDirection;

        protected override void Execute(List<GameEntity> entities) => turned += entities.Count;
    }

    readonly GameEntity[] blocks = new GameEntity[Count];
    readonly Feature systems = new();
    int frame;
    int told;

    public string Name => "Busy frame";

    public BusyFrame()
    {
        var contexts = new Contexts();
        systems
            .Add(new TurnedSystem(contexts))
            .Add(new GameEventSystems(contexts))
            .Add(new GameCleanupSystems(contexts));
        for (var i = 0; i < Count; i++)
        {
            blocks[i] = contexts.game.CreateEntity();
            blocks[i].AddBlockType(BlockType.Static1X1);
            blocks[i].AddBlockTypeListener(this);
        }
    }

    public void OnBlockType(GameEntity entity, BlockType value) => told++;

    public void Run(Report report)
    {
        report.Allocated("1,000 blocks change, garbage a frame", Frame);
        report.Time("1,000 blocks change, time a frame", Frame);
    }

    void Frame()
    {
        frame++;
        foreach (var block in blocks)
        {
            block.ReplaceMoveDirection(new Vector3Int(frame, 0, 0));
            block.ReplaceBlockType(block.blockType.Value);
            block.isClickedBlock = true;
        }
        systems.Execute();
        systems.Cleanup();
    }
}
