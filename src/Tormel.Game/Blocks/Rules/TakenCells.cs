using System.Runtime.InteropServices;

namespace Tormel.Game.Blocks.Rules;

/// <summary>
/// The cells of all blocks in play. It catches up with the few blocks that changed when somebody asks, so a question
/// costs the same in a pile of any size.
/// </summary>
sealed class TakenCells : ReactiveSystem<GameEntity>
{
    static TakenCells? shared;

    readonly GameContext game;
    readonly Group<GameEntity> blocks;
    readonly Dictionary<GameEntity, Vector3Int[]> cellsOfBlocks = [];

    // Two blocks can share a cell for a while, so a cell is free when the last one has gone.
    readonly Dictionary<Vector3Int, int> blocksOnCells = [];

    static TakenCells() => Statics.OnReset(() => shared = null);

    TakenCells(GameContext game)
        : base(game, new Trigger<GameEntity>(BlockService.BlockMatcher, Change.AddedOrRemoved))
    {
        this.game = game;
        Contains = blocksOnCells.ContainsKey;
        blocks = game.GetGroup(BlockService.BlockMatcher);
        foreach (var block in blocks)
            Place(block);
        Activate();
    }

    public static TakenCells Now
    {
        get
        {
            var game = Contexts.sharedInstance.game;
            if (shared?.game != game)
                shared = new(game);
            shared.Execute();
            return shared;
        }
    }

    /// <summary>Made once, so that asking leaves no garbage.</summary>
    public Func<Vector3Int, bool> Contains { get; }

    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var block in entities)
        {
            Clear(block);
            if (blocks.Contains(block))
                Place(block);
        }
    }

    void Place(GameEntity block)
    {
        Vector3Int[] cells = [.. BlockService.GetWorldVolume(block)];
        cellsOfBlocks[block] = cells;
        foreach (var cell in cells)
            CollectionsMarshal.GetValueRefOrAddDefault(blocksOnCells, cell, out _)++;
    }

    void Clear(GameEntity block)
    {
        if (!cellsOfBlocks.Remove(block, out var cells))
            return;
        foreach (var cell in cells)
            if (--CollectionsMarshal.GetValueRefOrAddDefault(blocksOnCells, cell, out _) == 0)
                blocksOnCells.Remove(cell);
    }
}
