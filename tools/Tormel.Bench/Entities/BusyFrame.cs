/*
 * Puts a thousand blocks through one frame of the entity systems and sets it beside the same work
 * done in plain arrays. Frame changes a direction, a type and a flag on each block, then lets the
 * systems execute and clean up. The section is itself the listener of each block, so both versions
 * end in OnBlockType.
 */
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

        /// <summary>
        /// An entity may have lost its direction between the change and this call.
        /// </summary>
        protected override bool Filter(GameEntity entity) => entity.hasMoveDirection;

        protected override void Execute(List<GameEntity> entities) => turned += entities.Count;
    }

    readonly GameEntity[] blocks = new GameEntity[Count];
    readonly Feature systems = new();
    int frame;
    int told;

    readonly Vector3Int[] directions = new Vector3Int[Count];
    readonly BlockType[] types = new BlockType[Count];
    readonly bool[] isClicked = new bool[Count];
    int turned;

    public string Name => "Busy frame";

    public string Floor =>
        "the same three changes in arrays, a call to each block's listener, and the flags taken off";

    public string Rest =>
        "hundreds of event systems and clean-ups that look whether anything has changed for them";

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
        report.Time("1,000 blocks change, time a frame", Frame, FrameOfArrays);
    }

    void Frame()
    {
        // The counter goes into the direction, so each frame brings a value that differs from the
        // last.
        frame++;
        foreach (var block in blocks)
        {
            block.ReplaceMoveDirection(new Vector3Int(frame, 0, 0));
            // The type stays the same; the replacement itself is the change that listeners hear
            // of.
            block.ReplaceBlockType(block.blockType.Value);
            block.isClickedBlock = true;
        }
        systems.Execute();
        // Comes after Execute, so that the systems still see the flags, and takes them off so that
        // the next frame can set them again.
        systems.Cleanup();
    }

    void FrameOfArrays()
    {
        frame++;
        for (var id = 0; id < Count; id++)
        {
            directions[id] = new Vector3Int(frame, 0, 0);
            types[id] = BlockType.Static1X1;
            isClicked[id] = true;
        }
        turned += Count;
        // The call goes through the interface, as a listener's would. The entity may be null
        // because OnBlockType does not look at it.
        foreach (var type in types)
            ((IBlockTypeListener)this).OnBlockType(null!, type);
        Array.Clear(isClicked);
    }
}
