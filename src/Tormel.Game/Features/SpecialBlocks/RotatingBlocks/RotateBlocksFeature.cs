using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.SpecialBlocks.RotatingBlocks;

/// <summary>Some blocks make a quarter turn about their axle whenever another leaves.</summary>
sealed class RotateBlocksFeature : PlacedRule<RotateBlockSave>
{
    const string Key = "RotateBlocks_Data_For_Level_";
    const float TurnSeconds = 0.5f;

    static readonly Quaternion quarterTurn = Rotations.FromEuler(-90, 0, 0);

    readonly Group<GameEntity> turning;

    public RotateBlocksFeature(Contexts contexts)
        : base(contexts, "RotateBlocks", order: 40, Key)
    {
        turning = Game.GetGroup(
            GameMatcher
                .AllOf(GameMatcher.RotateBlock)
                .NoneOf(GameMatcher.MovedOut, GameMatcher.Destroyed)
        );
        Add(Game.On(GameMatcher.MovedOut.Added(), left => Turn(left.Count)));
    }

    /// <summary>The attempt at the level that was last saved has such blocks.</summary>
    public static bool HasSome(int level) => Host.Current.Store.Has(Key + level);

    static IRotateBlocksConfig Config => Configs.RotateBlocks;

    protected override bool IsOn =>
        Config.Enabled && LevelService.CompletedLevels >= Config.UnlockLevel;

    protected override IEnumerable<RotateBlockSave> Items =>
        turning.Select(static block => new RotateBlockSave(
            block.orientation.Position,
            block.orientation.Rotation
        ));

    protected override int CountOn(int layout) =>
        EntryFor(
            layout,
            Config.LevelConfiguration.ElementAtOrDefault(Config.ActiveConfigurationSet) ?? []
        );

    protected override void Place(int count)
    {
        var free = BlockService
            .BlockGroup.Where(static block =>
                BlockRoles.IsPlain(block) && BlockService.CanMoveOut(block)
            )
            .ToArray();
        if (free.Length < Config.MinAmountOfFreeBlocksToSpawnRotateBlock)
            return;
        free.Shuffle(RandomService.Game);
        foreach (var block in free)
        {
            if (turning.Count == count)
                return;
            var rotation = Rotations.Look(GetDirection(block.orientation.Position));
            if (TurningBlocks.AllLeaveWith(block, rotation))
                Begin(block, rotation);
        }
    }

    protected override void Restore(RotateBlockSave item)
    {
        if (BlockService.FindInPlay(item.Position) is { } block)
            Begin(block, item.Rotation);
    }

    /// <summary>Once the others have left, nothing turns the last ones but themselves.</summary>
    protected override void LetGo()
    {
        for (var turns = 0; turns < 3 && BlockService.IsStuck; turns++)
            Turn(1);
    }

    /// <summary>To a neighbour, so that it begins held back.</summary>
    static Vector3Int GetDirection(Vector3Int cell)
    {
        foreach (var side in BlockService.Directions)
            if (side != Vector3Int.Forward && BlockService.FindInPlay(cell + side) != null)
                return side;
        return Vector3Int.Forward;
    }

    static void Begin(GameEntity block, Quaternion rotation)
    {
        BlockAttachment.Create<RotateBlockView>(block).AddRotateBlockData(block);
        block.isRotateBlock = true;
        block.ReplaceOrientation(block.orientation.Position, rotation);
        if (block is { hasView: true, view.Value: BlockView view })
            view.Turn(0, Ease.Linear);
    }

    /// <summary>A blast takes out many blocks at once, and each of them counts.</summary>
    void Turn(int quarters)
    {
        if (turning.Count == 0)
            return;
        Sounds.Play(Sound.BlockTurns);
        foreach (var block in turning.GetEntities())
        {
            var rotation = block.orientation.Rotation;
            for (var i = 0; i < quarters % 4; i++)
                rotation = Quaternion.Normalize(rotation * quarterTurn);
            block.ReplaceOrientation(block.orientation.Position, rotation);
            if (block is { hasView: true, view.Value: BlockView view })
                view.Turn(TurnSeconds, Ease.InQuint);
        }
        Save();
    }
}

sealed record RotateBlockSave(Vector3Int Position, Quaternion Rotation);
