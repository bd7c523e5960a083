using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Tutorials.Films;

namespace Tormel.Game.Features.SpecialBlocks.IceBlocks;

/// <summary>Blocks in ice thaw when two of their neighbours have left.</summary>
sealed class IceBlocksFeature : PlacedRule<IceBlockData>
{
    const int NeighboursToThaw = 2;
    const float ThawSeconds = 0.5f;

    /// <summary>Why a frozen block doesn't move.</summary>
    static readonly object ice = new();

    readonly Group<GameEntity> frozen;

    public IceBlocksFeature(Contexts contexts)
        : base(contexts, "IceBlocks", order: 10, "IceBlock_Data_For_Level_")
    {
        frozen = Game.GetGroup(
            GameMatcher.AllOf(GameMatcher.IceBlock).NoneOf(GameMatcher.Destroyed)
        );
        Add(Game.On(GameMatcher.MovedOut.Added(), Crack));
        Add(Game.On(GameMatcher.IceBlockMovesLeft.Added(), Thaw));
    }

    protected override bool IsOn =>
        Configs.IceBlocks.Enabled && Level >= Configs.IceBlocks.UnlockLevel;

    protected override VideoTutorialData Film => Configs.IceBlocks.VideoTutorialData;

    protected override IEnumerable<IceBlockData> Items =>
        frozen.Select(static ice => new IceBlockData(
            ice.iceBlock.LinkedBlock.orientation.Position,
            [.. ice.iceBlock.Neighbours],
            ice.iceBlockMovesLeft.Value
        ));

    protected override int CountOn(int layout) =>
        EntryFor(layout, Configs.IceBlocks.IceBlocksCountInLevels);

    /// <summary>The block that was frozen last thaws first, without any of the others. So all of them do.</summary>
    protected override void Place(int count)
    {
        var blocks = BlockService.BlockGroup.GetEntities();
        blocks.Shuffle(RandomService.Game);
        foreach (var block in blocks.Where(CanFreeze).Take(count))
            Freeze(block);
    }

    /// <summary>Until two of the blocks around it have left.</summary>
    internal static void Freeze(GameEntity block) =>
        Freeze(block, BlockService.GetNeighboursOfBlock(block).Select(CellOf), NeighboursToThaw);

    protected override void Restore(IceBlockData item)
    {
        if (item.MovesLeft > 0 && BlockService.FindInPlay(item.LinkedBlockPosition) is { } block)
            Freeze(block, item.NeighboursPosition ?? [], item.MovesLeft);
    }

    protected override void LetGo()
    {
        foreach (var ice in frozen.GetEntities())
            ice.ReplaceIceBlockMovesLeft(0);
    }

    static bool CanFreeze(GameEntity block) =>
        BlockRoles.IsPlain(block)
        && BlockService.CanMoveOut(block)
        && BlockService.GetNeighboursOfBlock(block).Count(BlockService.FindLeaving(block).Contains)
            >= NeighboursToThaw;

    static Vector3Int CellOf(GameEntity block) => block.orientation.Position;

    static void Freeze(GameEntity block, IEnumerable<Vector3Int> neighbours, int movesLeft)
    {
        var shell = BlockAttachment.Create<IceBlockView>(block);
        shell.AddIceBlock(block, [.. neighbours]);
        shell.AddIceBlockMovesLeft(movesLeft);
        block.moveBlockers.Add(ice);
        block.ReplaceReferenceBlockIndex(shell.entityIndex.Value);
    }

    void Crack(List<GameEntity> left)
    {
        foreach (var ice in frozen.GetEntities())
        {
            var near = left.Count(block => ice.iceBlock.Neighbours.Contains(CellOf(block)));
            if (ice.iceBlock.LinkedBlock.isMovedOut)
                ice.isDestroyed = true;
            else if (near > 0)
                ice.ReplaceIceBlockMovesLeft(ice.iceBlockMovesLeft.Value - near);
        }
    }

    /// <summary>The player sees the ice break before the block is free.</summary>
    void Thaw(List<GameEntity> changed)
    {
        Save();
        foreach (var ice in changed.Where(static ice => ice.iceBlockMovesLeft.Value < 1))
            LevelService.Scope.After(
                ThawSeconds,
                () => Free(ice),
                $"ice {ice.creationIndex}",
                unscaled: true
            );
    }

    static void Free(GameEntity shell)
    {
        if (!shell.hasIceBlock)
            return;
        shell.iceBlock.LinkedBlock.moveBlockers.Remove(ice);
        shell.isDestroyed = true;
    }
}

sealed record IceBlockData(
    Vector3Int LinkedBlockPosition,
    Vector3Int[]? NeighboursPosition,
    int MovesLeft
);
