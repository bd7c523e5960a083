/*
 * Shows the puzzle collection and, on a tap, one picture in large. Build adds a card with the coin
 * reward, then one card for each pack, whose pictures become tiles. A tapped tile opens
 * PuzzleLookPopup and puts the pack id and puzzle index on its entity, which is how the popup
 * learns what to show. Its Build reads that component, so it has to be there before the popup is
 * built.
 */
using Tormel.Game.Features.Skins.Pictures;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Progression.Puzzles;

/// <summary>All packs with their pictures, and the skin that waits at the end of each.</summary>
[ViewAsset("PuzzlesMainScreen")]
public sealed class PuzzlesScreen : FullScreen
{
    const float PictureSize = 284;

    protected override string Title => Localization.KeyPuzzleScreenHeader;

    protected override void Build()
    {
        Add(
            Card(
                Row(
                    Caption(Localization.KeyPuzzleScreenPuzzleRewardText).Growing(),
                    Coins(Configs.TormelPuzzle.PuzzleUnlockCoinReward, isGain: true, size: 48)
                )
            )
        );
        foreach (var pack in PuzzleService.Packs)
            Add(Show(pack.puzzlePackData.Value));
    }

    Panel Show(PuzzlePack pack)
    {
        var puzzles = PuzzleService.PuzzlesOf(pack.Id);
        // The elements are entities, so Select picks the Show overload that makes a tile, not the
        // one that makes a card.
        var pictures = Row([.. puzzles.Select(Show)]);
        pictures.Spacing = 32;
        // With 2 of 5 pictures completed, the title row ends in "2 / 5".
        var card = Card(
            Row(
                CardTitle(pack.Name).Growing(),
                CardTitle(
                    $"{puzzles.Count(static puzzle => puzzle.isPuzzleCompleted)} / {puzzles.Length}"
                )
            ),
            pictures
        );
        card.Across = Align.Stretch;
        card.Spacing = 32;
        // A pack for which no skin is found keeps its card, just without the reward row.
        if (PuzzleService.SkinOf(pack.Id) is { } skin)
            card.Put(ShowSkin(skin));
        return card;
    }

    PuzzleTile Show(GameEntity puzzle) =>
        new(puzzle, PictureSize, () =>
            Contexts
                .game.Open<PuzzleLookPopup>()
                .AddSelectedPuzzle(new(puzzle.puzzleIndex.PackId, puzzle.puzzleIndex.PuzzleIndex))
        );

    static Well ShowSkin(GameEntity skin)
    {
        var row = Well(
            Caption(Localization.KeyPuzzleScreenCollectionRewardText).Growing(),
            Icon(SkinPicture.Of(skin.skinData.Value), 110)
        );
        if (skin.isSkinUnlocked)
            row.Put(new DoneMark(56));
        return row;
    }

    /// <summary>A small picture that can be looked at closely.</summary>
    sealed class PuzzleTile : UiButtonBase
    {
        public PuzzleTile(GameEntity puzzle, float size, Action open)
            : base("puzzle")
        {
            SizeDelta = new(size);
            // The board is 16 smaller than the tile and centred, so a tile of 284 holds a board of
            // 268 with 8 free on each side.
            this.Put(
                new PuzzleBoard(puzzle.puzzleData.Value, puzzle.puzzleState.Value, size - 16).At(
                    new(0.5f)
                )
            );
            AddClickListener(_ => open());
        }
    }
}

/// <summary>One picture, as far as the player has it.</summary>
[ViewAsset("PuzzleLookPopup")]
public sealed class PuzzleLookPopup : Popup
{
    protected override void Build()
    {
        // The component holds just the ids, so the entity is looked up here, and what follows can
        // rely on a puzzle that isn't null.
        if (PuzzleService.Find(LinkedEntity.selectedPuzzle.Value) is not { } puzzle)
            return;
        var name = Localization.Current[puzzle.puzzleData.Value.Name];
        Add(
            Title(Localization.Current.PuzzleScreenPuzzleHeader(name)),
            new PuzzleBoard(puzzle.puzzleData.Value, puzzle.puzzleState.Value, 760)
        );
        // The coins are shown as something still to be won, so a completed picture goes without
        // them.
        if (!puzzle.isPuzzleCompleted)
            Add(Reward(Coins(Configs.TormelPuzzle.PuzzleUnlockCoinReward, isGain: true)).Wide(784));
        CloseButton();
    }
}
