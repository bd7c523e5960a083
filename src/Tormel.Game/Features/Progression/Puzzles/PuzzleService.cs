using Tormel.Game.Blocks.Levels;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Progression.MysteryBox;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Progression.Puzzles;

/// <summary>A piece of a puzzle.</summary>
/// <param name="Number">From 0 in the upper left corner, line by line.</param>
public sealed record PuzzlePiece(GameEntity Puzzle, int Number);

/// <summary>
/// Which piece the player gets next, and what a piece brings: coins with the last one of a puzzle, a skin with the last
/// puzzle of a pack.
/// </summary>
public static class PuzzleService
{
    public const int PieceCount = 9;
    public const string Place = "puzzle";

    static GameContext Game => Contexts.sharedInstance.game;

    static ITormelPuzzleConfig Config => Configs.TormelPuzzle;

    /// <summary>The player can look at puzzles.</summary>
    public static bool IsOpen =>
        Config.PuzzleFeatureEnabled && Unlocks.Reached(Config.PieceCollectStart);

    public static GameEntity[] Packs => Game.GetGroup(GameMatcher.PuzzlePackData).GetEntities();

    public static GameEntity[] Puzzles => Game.GetGroup(GameMatcher.PuzzleData).GetEntities();

    public static GameEntity[] PuzzlesOf(int pack) =>
        Array.FindAll(Puzzles, puzzle => puzzle.puzzleIndex.PackId == pack);

    public static GameEntity? Find(PuzzleIndexData index) =>
        Array.Find(Puzzles, puzzle =>
            puzzle.puzzleIndex.PackId == index.PackId
            && puzzle.puzzleIndex.PuzzleIndex == index.PuzzleIndex
        );

    /// <summary>Makes all puzzles, with the pieces that the player has.</summary>
    public static void Load()
    {
        foreach (var pack in Config.PuzzlePacks)
        {
            if (
                pack.Name == ProgressiveService.ProgressivePuzzlePackName
                && !ProgressiveService.IsProgressiveEnabled
            )
                continue;
            var entity = Game.CreateEntity();
            entity.AddPuzzlePack(pack.Id);
            entity.AddPuzzlePackData(pack);
            for (var i = 0; i < pack.Puzzles.Count; i++)
                Load(pack.Puzzles[i], pack.Id, i);
        }
    }

    static void Load(PuzzleData data, int pack, int place)
    {
        var puzzle = Game.CreateEntity();
        puzzle.AddPuzzleIndex(pack, place);
        puzzle.AddPuzzleData(data);
        var pieces = PuzzleSaves.GetPieces(puzzle.puzzleIndex);
        puzzle.AddPuzzleState(pieces);
        puzzle.isPuzzleCompleted = pieces.Length >= PieceCount;
    }

    /// <summary>Whether a level of the main track hides a piece, counted from 0. Those won before don't.</summary>
    public static bool IsPieceLevel(int level) =>
        Config.PuzzleFeatureEnabled
        && !LevelService.IsLevelComplete(level)
        && (level + 1).IsInIntervalSequence(
            Config.PieceCollectStart,
            Config.PieceCollectStartInterval
        );

    /// <summary>Not all puzzles are complete. Nobody gets pieces before puzzles can be looked at.</summary>
    public static bool HasMissingPieces =>
        IsOpen && Array.Exists(Puzzles, static puzzle => !puzzle.isPuzzleCompleted);

    /// <summary>Chance decides a piece that the player lacks; null when there is none left.</summary>
    public static PuzzlePiece? Draw()
    {
        var open = Array.FindAll(Puzzles, static puzzle => !puzzle.isPuzzleCompleted);
        if (open.Length == 0)
            return null;
        var last = PuzzleSaves.LastPuzzle.Value;
        var others = Array.FindAll(open, puzzle =>
            puzzle.puzzleIndex.PackId != last.PackId
            && puzzle.puzzleIndex.PuzzleIndex != last.PuzzleIndex
        );
        var themed = ProgressiveService.IsProgressiveEnabled
            ? Array.Find(open, static puzzle =>
                puzzle.puzzleData.Value.Name == ProgressiveService.ProgressivePuzzlePackName
            )
            : null;
        return DrawFrom(
            themed ?? (others.Length > 0 ? RandomService.Game.Element(others) : open[0])
        );
    }

    /// <summary>Another piece of the same puzzle.</summary>
    public static PuzzlePiece? DrawFrom(GameEntity puzzle)
    {
        var missing = Enumerable.Range(0, PieceCount).Except(puzzle.puzzleState.Value).ToArray();
        return missing.Length > 0 ? new(puzzle, RandomService.Game.Element(missing)) : null;
    }

    /// <summary>
    /// The piece is the player's, and so is what it completes. The coins are owed until <see cref="Pay"/>.
    /// </summary>
    /// <param name="method">"free", or "reward" after a break.</param>
    /// <returns>Whether the puzzle is complete now.</returns>
    public static bool Claim(PuzzlePiece piece, string place, string method)
    {
        var puzzle = piece.Puzzle;
        if (puzzle.puzzleState.Value.Contains(piece.Number))
            return false;
        int[] pieces = [.. puzzle.puzzleState.Value, piece.Number];
        SetPieces(puzzle, pieces);
        Track(puzzle, place, method);
        if (!puzzle.isPuzzleCompleted)
            return false;
        Grants.Owe(new(Place, LevelUpRewardType.Coin, Config.PuzzleUnlockCoinReward));
        var pack = puzzle.puzzleIndex.PackId;
        if (!IsPackComplete(pack))
            return true;
        PuzzleSaves.Uncelebrated.Value = [.. PuzzleSaves.Uncelebrated.Value, pack];
        if (SkinOf(pack) is { } skin)
            SkinService.Unlock(skin);
        return true;
    }

    /// <summary>The coins for finished puzzles, once.</summary>
    public static void Pay(Vector2 from) => Grants.Pay(Place, from);

    internal static void SetPieces(GameEntity puzzle, int[] pieces)
    {
        puzzle.ReplacePuzzleState(pieces);
        PuzzleSaves.SetPieces(puzzle.puzzleIndex, pieces);
        puzzle.isPuzzleCompleted = pieces.Length >= PieceCount;
    }

    public static bool IsPackComplete(int pack) =>
        Array.TrueForAll(PuzzlesOf(pack), static puzzle => puzzle.isPuzzleCompleted);

    /// <summary>A finished pack that the player doesn't know of yet.</summary>
    public static int? Uncelebrated =>
        PuzzleSaves
            .Uncelebrated.Value.Where(static pack => Game.GetEntityWithPuzzlePack(pack) != null)
            .Select(static pack => (int?)pack)
            .FirstOrDefault();

    /// <summary>What the last puzzle of a pack brings besides its coins.</summary>
    public static GameEntity? SkinOf(int pack) =>
        Game.GetEntityWithSkinId(
            Game.GetEntityWithPuzzlePack(pack)!.puzzlePackData.Value.RewardSkinName
        );

    /// <summary>A piece from a box, a league or a season. Nobody gets one before puzzles can be looked at.</summary>
    internal static Treasure? Give(string place, string method = "free")
    {
        if (!IsOpen || Draw() is not { } piece)
            return null;
        Claim(piece, place, method);
        Pay(Vector2.Zero);
        return new(LevelUpRewardType.Puzzle, "puzzle", Localization.KeyTormelBattlePassPuzzleName);
    }

    static void Track(GameEntity puzzle, string place, string method) =>
        Tracking.Instance.Track(
            2,
            "puzzle_unlock",
            (
                "type",
                Game.GetEntityWithPuzzlePack(puzzle.puzzleIndex.PackId)!.puzzlePackData.Value.Name
            ),
            ("name", puzzle.puzzleData.Value.Name),
            ("puzzle_pieces", PieceCount),
            ("puzzle_collected", puzzle.puzzleState.Value.Length),
            ("unlock_location", place),
            ("unlock_method", method),
            ("total_levels", PuzzleSaves.LevelsSinceFirst(puzzle.puzzleIndex))
        );
}
