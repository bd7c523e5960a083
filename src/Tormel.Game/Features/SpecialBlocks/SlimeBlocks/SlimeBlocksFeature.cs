using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Tutorials.Films;

namespace Tormel.Game.Features.SpecialBlocks.SlimeBlocks;

/// <summary>Slime holds a block back. Each block that leaves lowers its number, and at 0 it bursts.</summary>
sealed class SlimeBlocksFeature : PlacedRule<SlimeBlockData>
{
    readonly Group<GameEntity> slimes;

    public SlimeBlocksFeature(Contexts contexts)
        : base(
            contexts,
            "SlimeBlocks",
            order: 20,
            "SlimeBlock_Data_For_Level_",
            begins: GameMatcher.AllFadeInComplete.Added()
        )
    {
        slimes = Game.GetGroup(
            GameMatcher.AllOf(GameMatcher.SlimeBlock).NoneOf(GameMatcher.Destroyed)
        );
        Add(Game.On(GameMatcher.MovedOut.Added(), CountDown));
    }

    static ISlimeBlocksConfig Config => Configs.SlimeBlocks;

    protected override bool IsOn => Config.Enabled && Level >= Config.UnlockLevel;

    protected override VideoTutorialData Film => Config.VideoTutorialData;

    protected override IEnumerable<SlimeBlockData> Items =>
        slimes.Select(static slime => new SlimeBlockData(
            slime.referenceBlock.LinkedBlock.orientation.Position,
            slime.slimeBlockRemainingMoves.Value
        ));

    protected override int CountOn(int layout) => EntryFor(layout, Config.SlimeBlocksCountInLevels);

    protected override void Place(int count)
    {
        var free = BlockService.BlockGroup.Where(IsFree).ToArray();
        free.Shuffle(RandomService.Game);
        var covered = free.Take(Math.Min(count, free.Length - Config.MinMovesToRemoveSlime))
            .ToArray();
        // None may last longer than blocks leave while all of them hold.
        var others = BlockService.FindLeaving(covered).Count;
        foreach (var (i, block) in covered.Index())
            Cover(block, Math.Min(DrawMoves(free.Length, i), others));
    }

    protected override void Restore(SlimeBlockData item)
    {
        if (item.MovesLeft > 0 && BlockService.FindInPlay(item.LinkedBlockPosition) is { } block)
            Cover(block, item.MovesLeft);
    }

    protected override void LetGo()
    {
        foreach (var slime in slimes.GetEntities())
            Lower(slime, slime.slimeBlockRemainingMoves.Value);
        Save();
    }

    static bool IsFree(GameEntity block) =>
        BlockRoles.IsPlain(block) && BlockService.CanMoveOut(block);

    /// <param name="before">Slimes that were drawn before: each later one lasts a little less.</param>
    static int DrawMoves(int free, int before)
    {
        var least = Math.Min(free - 1, Config.MinMovesToRemoveSlime);
        var most = free * Config.MaxMovesToRemoveSlimePercent / 100 - before;
        var drawn = RandomService.Game.Int(least, Math.Max(least, most));
        return Math.Clamp(drawn, 0, Config.MaxMovesToRemoveSlimeCap);
    }

    void Cover(GameEntity block, int moves)
    {
        var slime = BlockAttachment.Create<SlimeBlockView>(block);
        slime.isSlimeBlock = true;
        slime.AddSlimeBlockRemainingMoves(moves);
        block.moveBlockers.Add(this);
    }

    void CountDown(List<GameEntity> left)
    {
        if (slimes.Count == 0)
            return;
        foreach (var slime in slimes.GetEntities())
            if (slime.referenceBlock.LinkedBlock.isMovedOut)
                slime.isDestroyed = true;
            else
                Lower(slime, left.Count);
        Save();
    }

    void Lower(GameEntity slime, int by)
    {
        slime.ReplaceSlimeBlockRemainingMoves(slime.slimeBlockRemainingMoves.Value - by);
        if (slime.slimeBlockRemainingMoves.Value > 0)
            return;
        slime.referenceBlock.LinkedBlock.moveBlockers.Remove(this);
        slime.isDestroyed = true;
    }
}

sealed record SlimeBlockData(Vector3Int LinkedBlockPosition, int MovesLeft);
