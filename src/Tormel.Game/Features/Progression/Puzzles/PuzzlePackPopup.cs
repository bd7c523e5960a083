using Tormel.Game.Features.Skins.Pictures;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Progression.Puzzles;

/// <summary>All pictures of a pack are finished. The player has its skin already.</summary>
[ViewAsset("PuzzleCollectionCompletePopup")]
public sealed class PuzzlePackPopup : SimplePopup
{
    protected override void Build()
    {
        var pack = LinkedEntity.selectedPuzzle.Value.PackId;
        PuzzleSaves.Uncelebrated.Value =
        [
            .. PuzzleSaves.Uncelebrated.Value.Where(other => other != pack),
        ];
        Celebrate();
        Add(Title(Localization.KeyPuzzleCollectionCompleteHeader));
        Add(
            At(
                0.3f,
                Row([
                    .. PuzzleService
                        .PuzzlesOf(pack)
                        .Select(static puzzle => new PuzzleBoard(
                            puzzle.puzzleData.Value,
                            puzzle.puzzleState.Value,
                            236
                        )),
                ])
            )
        );
        if (PuzzleService.SkinOf(pack)?.skinData.Value is { } skin)
            Add(Pop(0.6f, Tile(SkinPicture.Of(skin), skin.LocalizedName)));
        Add(At(0.9f, MainAnswer(Localization.KeyPuzzleScreenContinue)));
    }

    public override void OnDestroyed(GameEntity entity)
    {
        EndLevel();
        base.OnDestroyed(entity);
    }

    /// <summary>The level has waited for its piece.</summary>
    internal static void EndLevel()
    {
        if (
            Contexts.sharedInstance.game.blockingLevelCompleteEntity is
            { isTormelPuzzlePiece: true } piece
        )
            piece.isLevelCompleteBlocker = false;
    }
}
