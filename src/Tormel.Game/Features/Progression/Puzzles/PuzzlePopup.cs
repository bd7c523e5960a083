using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Progression.Puzzles;

/// <summary>
/// The piece that was found in a level goes into its picture. It is the player's from the first moment; the level ends when
/// this closes.
/// </summary>
[ViewAsset("PuzzlePopup")]
public sealed class PuzzlePopup : RewardPopup
{
    const float BoardSize = 690;

    /// <summary>The new piece lies there before the answers come.</summary>
    const float AnswersHeight = 348;

    /// <summary>Seconds until a piece that nobody touches goes to its place by itself.</summary>
    const float Patience = 2.2f;

    UiLabel title = null!;
    PuzzleBoard board = null!;
    Column answers = null!;
    PuzzlePiece? piece;
    bool isLeaving;
    bool hasFinishedPack;

    protected override void Build()
    {
        isLeaving = hasFinishedPack = false;
        piece = PuzzleService.Draw();
        answers = new Column { Spacing = 36 };
        if (piece == null)
        {
            // The last one came from elsewhere while the level was played.
            Add(Title(Localization.KeyPuzzleCollectionCompleteHeader), answers);
            ShowWayOn();
            return;
        }
        var before = piece.Puzzle.puzzleState.Value;
        var isComplete = Claim("free");
        var index = piece.Puzzle.puzzleIndex;
        PuzzleSaves.LastPuzzle.Value = new(index.PackId, index.PuzzleIndex);
        PuzzleSaves.LastLevel.Value = LevelService.CurrentLevel;
        board = new PuzzleBoard(piece.Puzzle.puzzleData.Value, before, BoardSize);
        ShowCoins();
        title = Title(Localization.KeyPuzzlePopupHeader);
        Add(title, board, answers.High(AnswersHeight));
        At(0.4f, () =>
            board.Offer(piece.Number, Scope, Patience, () => Placed(isComplete, isFirst: true))
        );
    }

    bool Claim(string method) => PuzzleService.Claim(piece!, "level_complete", method);

    void Placed(bool isComplete, bool isFirst)
    {
        if (isComplete)
        {
            title.LocalizeTextKey = Localization.KeyPuzzlePopupComplete;
            board.Shine(Scope);
            Celebrate();
            answers.Put(
                Reward(Coins(Configs.TormelPuzzle.PuzzleUnlockCoinReward, isGain: true)).Wide(784)
            );
            Scope.After(0.6f, () => PayOnce(1), unscaled: true);
        }
        else if (isFirst && PuzzleService.DrawFrom(piece!.Puzzle) is { } another)
            OfferAnother(another);
        ShowWayOn();
    }

    /// <summary>A short break brings one more piece of the same picture.</summary>
    void OfferAnother(PuzzlePiece another)
    {
        UiButton more = null!;
        more = Button(
            () =>
                RewardOffer.Ask(
                    more,
                    new AdCallParameters("puzzle", "puzzle_claim_another", "Open popup"),
                    () =>
                    {
                        piece = another;
                        var isComplete = Claim("reward");
                        if (!IsLinked)
                            return;
                        Clear();
                        board.Offer(another.Number, Scope, Patience, () =>
                            Placed(isComplete, isFirst: false)
                        );
                    }
                ),
            UiButtonStyle.Mint,
            Icon("video", 70),
            Text("+1", new(60, FontWeight.Black, Tones.Ink)),
            Icon("puzzle", 76)
        );
        answers.Put(more.Sized(720, 140));
    }

    void ShowWayOn() =>
        answers.Put(WayBack = MainButton(Localization.KeyPuzzleScreenContinue, GoOn));

    void Clear()
    {
        foreach (var old in answers.Children.ToArray())
            old.Destroy();
        WayBack = null;
    }

    void GoOn()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        var pack = piece?.Puzzle.puzzleIndex.PackId;
        hasFinishedPack =
            pack is { } number
            && piece!.Puzzle.isPuzzleCompleted
            && PuzzleService.IsPackComplete(number);
        if (hasFinishedPack)
            Contexts.game.Open<PuzzlePackPopup>().AddSelectedPuzzle(new(pack!.Value, 0));
        Close();
    }

    protected override void Pay(int times) => PuzzleService.Pay(Card.ScreenRect.Center);

    /// <summary>Whatever closes it, the level must come to its end.</summary>
    public override void OnDestroyed(GameEntity entity)
    {
        base.OnDestroyed(entity);
        if (!hasFinishedPack)
            PuzzlePackPopup.EndLevel();
    }
}
