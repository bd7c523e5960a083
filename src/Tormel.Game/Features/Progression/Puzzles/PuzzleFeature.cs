using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Levels.Openers;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Progression.MysteryBox;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Progression.Puzzles;

/// <summary>Puzzle pieces among the blocks, and the pictures that they make.</summary>
sealed class PuzzleFeature : Feature
{
    static readonly Matcher<GameEntity> piecesInLevel = GameMatcher
        .AllOf(GameMatcher.TormelPuzzlePiece)
        .NoneOf(GameMatcher.Destroyed);

    readonly GameContext game;

    public PuzzleFeature(Contexts contexts)
    {
        game = contexts.game;
        Add(new LoadPuzzlesSystem(game));
        Add(new HidePieceSystem(this));
        Add(game.On(GameMatcher.LevelCompleteRequested.Added(), TakePiece));
        Add(game.On(GameMatcher.BlockingLevelComplete.Added(), ShowPiece));
        var celebration = LevelOpeners.Add(
            20,
            static () => PuzzleService.Uncelebrated != null,
            Celebrate
        );
        Add(game.On(GameMatcher.PuzzleCompleted.Added(), _ => celebration.Ask()));
    }

    /// <summary>Puts the piece of the level among its blocks.</summary>
    void HidePiece()
    {
        if (
            !LevelService.IsMainTrack
            || !PuzzleService.IsPieceLevel(LevelService.CompletedLevels)
            || LevelService.CurrentLevel == PuzzleSaves.LastLevel.Value
            || Array.TrueForAll(PuzzleService.Puzzles, static puzzle => puzzle.isPuzzleCompleted)
            || game.GetGroup(piecesInLevel).Count > 0
            || RoomInPile.Find(game) is not { } cell
        )
            return;
        var piece = game.CreateEntity();
        piece.isLevelCompleteBlocker = true;
        piece.isTormelPuzzlePiece = true;
        piece.isCleanUpWithLevel = true;
        piece.AddPosition3(cell);
        piece.AddAsset(ViewAssets.NameOf<PuzzlePieceView>());
    }

    /// <summary>A piece that nobody pressed is the player's all the same.</summary>
    void TakePiece(List<GameEntity> entities)
    {
        foreach (var piece in game.GetGroup(piecesInLevel).GetEntities())
            piece.isTormelCollected = true;
    }

    void ShowPiece(List<GameEntity> blockers)
    {
        if (!blockers.Exists(static blocker => blocker.isTormelPuzzlePiece))
            return;
        LevelService.Scope.After(
            Math.Max(0, Configs.Level.WinAnimationDuration),
            () =>
            {
                if (!ModalService.Instance.HasPopup<PuzzlePopup>())
                    game.Open<PuzzlePopup>();
            },
            slot: "puzzle",
            unscaled: true
        );
    }

    /// <summary>The last piece didn't come from a level: that would have ended with this.</summary>
    void Celebrate() =>
        game.Open<PuzzlePackPopup>().AddSelectedPuzzle(new(PuzzleService.Uncelebrated!.Value, 0));

    /// <summary>As soon as the camera has framed the new level.</summary>
    sealed class HidePieceSystem(PuzzleFeature feature)
        : ReactiveSystem<GameEntity>(feature.game, GameMatcher.CameraReset.Removed())
    {
        protected override bool Filter(GameEntity entity) => true;

        protected override void Execute(List<GameEntity> entities) => feature.HidePiece();
    }

    sealed class LoadPuzzlesSystem(GameContext game) : IInitializeSystem
    {
        public void Initialize()
        {
            PuzzleService.Load();
            MysteryBoxService.AddSource(LevelUpRewardType.Puzzle, static place =>
                PuzzleService.Give(place)
            );
            if (!Configs.TormelPuzzle.PuzzleFeatureEnabled)
                FreeSkins();
            MainScreen.Add(
                Place.Puzzles,
                new("puzzle", Localization.KeyPuzzleScreenHeader, () => game.Open<PuzzlesScreen>())
                {
                    OpensAt = static () => Configs.TormelPuzzle.PieceCollectStart,
                    MayOpen = static () => PuzzleService.IsOpen,
                    Note = static () =>
                        $"{PuzzleService.Puzzles.Count(static puzzle => puzzle.isPuzzleCompleted)} / {PuzzleService.Puzzles.Length}",
                }
            );
        }

        /// <summary>Without puzzles nobody could win their skins: those that were won count as bought, the others go.</summary>
        void FreeSkins()
        {
            foreach (var skin in SkinService.AllSkins())
            {
                if (skin.skinUnlockType.Value != SkinUnlockType.Puzzle)
                    continue;
                if (skin.isSkinUnlocked)
                    skin.ReplaceSkinUnlockType(SkinUnlockType.Money);
                else
                    skin.isDestroyed = true;
            }
        }
    }
}
