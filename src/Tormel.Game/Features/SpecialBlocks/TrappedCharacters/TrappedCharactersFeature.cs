using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.SpecialBlocks.TrappedCharacters;

/// <summary>Somebody sits in a cage and is free once no block stands beside it any more.</summary>
sealed class TrappedCharactersFeature : PlacedRule<CagedCharacter>
{
    /// <summary>The player watches who flies off before the level can end.</summary>
    const float CheerSeconds = 2;

    readonly Group<GameEntity> cages;

    public TrappedCharactersFeature(Contexts contexts)
        : base(contexts, "TrappedCharacters", order: 60, "TrappedCharacter_Data_For_Level_")
    {
        cages = Game.GetGroup(
            GameMatcher
                .AllOf(GameMatcher.TrappedCharacter)
                .NoneOf(GameMatcher.MovedOut, GameMatcher.Destroyed)
        );
        Add(new AtStart(Prepare));
        Add(Game.On(GameMatcher.MovedOut.Added(), FreeAll));
    }

    protected override bool IsOn => TrappedCharactersService.CanMeetOn(Level);

    protected override IEnumerable<CagedCharacter> Items =>
        cages
            .Where(static cage => !cage.isTrappedCharacterFreed)
            .Select(static cage => new CagedCharacter(
                cage.orientation.Position,
                cage.trappedCharacterData.Value?.Id ?? ""
            ));

    protected override int CountOn(int layout) =>
        TrappedCharactersService.IsActiveForLevel(Level) ? 1 : 0;

    void Prepare()
    {
        Game.ReplaceTrappedCharacterViewportTarget(
            Configs.TrappedCharacters.DefaultCharacterFlyToUiViewportTarget
        );
        MainScreen.Add(
            Tormel.Game.Blocks.Interface.Place.Characters,
            new(
                "happy",
                Localization.KeyTrappedCharactersShort,
                TrappedCharactersService.ShowTrappedCharactersScreen
            )
            {
                OpensAt = static () => Configs.TrappedCharacters.InitialLevel,
                MayOpen = static () => TrappedCharactersService.IsEnabled,
                Note = static () =>
                    $"{TrappedCharactersService.GetUnlockedCharactersCount()} / {TrappedCharactersService.Characters.Count}",
            }
        );
    }

    protected override void Place(int count)
    {
        var blocks = BlockService.BlockGroup.Where(BlockRoles.IsPlain).ToArray();
        blocks.Shuffle(RandomService.Game);
        if (Array.Find(blocks, CanStayToTheEnd) is { } block)
            Cage(block, TrappedCharactersService.GetRandomLockedCharacterData());
        else
            Log.Info("No block of this level suits a cage: the next friend waits for another one.");
    }

    protected override void Restore(CagedCharacter item)
    {
        if (BlockService.FindInPlay(item.Position) is not { } block)
            return;
        var friend = TrappedCharactersService.Characters.FirstOrDefault(other =>
            other.Id == item.Id
        );
        Cage(block, friend ?? TrappedCharactersService.GetRandomLockedCharacterData());
    }

    protected override bool TakeUp()
    {
        foreach (var block in BlockService.BlockGroup.GetEntities())
            if (
                block is
                {
                    isTrappedCharacter: false,
                    hasBlockType: true,
                    blockType.Value: BlockType.TrappedCharacterBlock1x1
                }
            )
                if (TrappedCharactersService.FindAround(block).Length > 0)
                    Cage(block, TrappedCharactersService.GetRandomLockedCharacterData());
                else
                    // Whoever sat in it was free before the game was closed.
                    block.isMovedOut = true;
        return cages.Count > 0;
    }

    protected override void LetGo()
    {
        foreach (var cage in cages.GetEntities())
            Free(cage);
    }

    /// <summary>All blocks beside it leave although the cage stays.</summary>
    static bool CanStayToTheEnd(GameEntity block)
    {
        var neighbours = TrappedCharactersService.FindAround(block);
        return neighbours.Length > 0
            && Array.TrueForAll(neighbours, BlockService.FindLeaving(block).Contains);
    }

    void Cage(GameEntity block, TrappedCharacterData? friend)
    {
        if (block.hasMoveDirection)
            block.RemoveMoveDirection();
        block.isTrappedCharacter = true;
        block.ReplaceTrappedCharacterData(friend);
        block.moveBlockers.Add(this);
        block.ReplaceBlockVolume([.. BlockType.TrappedCharacterBlock1x1.GetLocalVolume()]);
        block.ReplaceBlockType(BlockType.TrappedCharacterBlock1x1);
        BlockAttachment.Create<CageView>(block);
    }

    void FreeAll(List<GameEntity> left)
    {
        // A drill opens it, too.
        foreach (var block in left)
            if (block is { isTrappedCharacter: true, isTrappedCharacterFreed: false })
                Free(block);
        foreach (var cage in cages.GetEntities())
            if (
                !cage.isTrappedCharacterFreed
                && TrappedCharactersService.FindAround(cage).Length == 0
            )
                Free(cage);
    }

    void Free(GameEntity cage)
    {
        cage.isTrappedCharacterFreed = true;
        if (cage.trappedCharacterData.Value is { } friend)
            TrappedCharactersService.Free(friend, Level);
        LevelService.Later(CheerSeconds, () => cage.isMovedOut = true, unscaled: true);
        Save();
    }
}

/// <param name="Position">The cage's cell.</param>
/// <param name="Id">Who is in it.</param>
sealed record CagedCharacter(Vector3Int Position, string Id);
