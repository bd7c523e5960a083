using System.Globalization;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>A level that a designer fills at random, and what can be said about it. The game itself uses none of it.</summary>
public sealed class LevelDraft(TormelPrefabLevel level)
{
    public TormelPrefabLevel Level { get; } = level;

    /// <summary>The box that is filled, from (0, 0, 0) on.</summary>
    public Vector3 RandomLevelSize { get; set; } = new(2);

    public BlockType[] RandomBlockPool { get; set; } = [];

    /// <summary>0 or less for no limit.</summary>
    public int MaxBlockCount { get; set; }

    /// <summary>False leaves the box or mesh hollow.</summary>
    public bool FillCenter { get; set; }

    public bool RandomSolvableGuaranteed { get; set; } = true;

    /// <summary>Repeats a level outside the running game; a negative one draws a new level each time.</summary>
    public int OfflineRandomSeed { get; set; } = -1;

    public DifficultyType DifficultyRatingType { get; set; } = DifficultyType.SolvedStates;

    public float GenerateMultipleAndPickTheHardestCount { get; set; }

    /// <summary>Seconds after which no further level is generated; 0 or less for no limit.</summary>
    public float MaxGenerationDuration { get; set; } = 3;

    /// <summary>A designer waits in real time, whatever the game's clock does.</summary>
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Replaces the blocks by a random level, the hardest of several if asked for.</summary>
    public void GenerateRandom(ILevelGenerator? generator, bool useExistingPositions) =>
        Level.Blocks = GetRandomLevel(generator, true, useExistingPositions).Blocks;

    public LevelDataContainer GetRandomLevel(
        ILevelGenerator? generator,
        bool logToConsole,
        bool useExistingPositions
    )
    {
        var start = Time.GetTimestamp();
        var random = CreateRandom();
        var best = MakeCandidate();
        var (bestIndex, note) = (0, "");
        if (DifficultyRatingType == DifficultyType.None || !RandomSolvableGuaranteed)
            note =
                "Please specify a difficulty Rating and check RandomSolvableGuaranteed to generate multiple and pick the hardest one";
        else
            for (var i = 1; i < GenerateMultipleAndPickTheHardestCount; i++)
            {
                if (MaxGenerationDuration > 0 && Elapsed() > MaxGenerationDuration)
                {
                    note = $"aborted after {i}";
                    break;
                }
                var candidate = MakeCandidate();
                if (candidate.Rating > best.Rating)
                    (best, bestIndex) = (candidate, i);
            }
        if (logToConsole)
            Log.Info(
                string.Create(
                    CultureInfo.InvariantCulture,
                    $"random level {bestIndex}, difficulty: {best.Rating} ({DifficultyRatingType}) {note} ({best.Tries} tries)\nelapsed Time: {Elapsed()}\n"
                )
            );
        return best.Level;

        double Elapsed() => Time.GetElapsedTime(start).TotalSeconds;

        (LevelDataContainer Level, float Rating, int Tries) MakeCandidate()
        {
            var level = Generate(generator, useExistingPositions, random, out var tries);
            return (level, Rate(level.Blocks), tries);
        }
    }

    /// <summary>Drops the blocks that can leave right away.</summary>
    public void RemoveSolved() =>
        Level.Blocks = [.. TormelLevelSolver.RemoveSolvedBlocks(Level.Blocks)];

    /// <summary>A level for each state on the way to a solved one, named by its number and whether it is solved.</summary>
    public IReadOnlyList<(string Name, TormelPrefabLevel Level)> CreateStates() =>
        [
            .. TormelLevelSolver
                .GetPossibleStates(Level.Blocks, true)
                .Select(
                    (state, i) =>
                        (
                            i.ToString(CultureInfo.InvariantCulture)
                                + (TormelLevelSolver.IsSolved(state) ? "_solved" : "_unsolved"),
                            new TormelPrefabLevel { Blocks = state }
                        )
                ),
        ];

    public string GetSolverInfo()
    {
        var moves = TormelLevelSolver.GetAvailableMovesDifficulty(Level.Blocks, out var movable);
        var solved = TormelLevelSolver.GetSolvedStatesDifficulty(Level.Blocks, out var states);
        return string.Create(
            CultureInfo.InvariantCulture,
            $"{Level.Blocks.Length} Blocks, solved States Difficulty: {solved}, ({states.Count(state => state.Solved)} / {states.Length})available Moves Difficulty: {moves}, ({movable.Count} / {Level.Blocks.Length} movable)"
        );
    }

    public void LogSolverInfo() => Log.Info(GetSolverInfo());

    /// <summary>In the running game each level has a seed of its own.</summary>
    public IRandomService CreateRandom() =>
        new RandomService(
            Contexts.sharedInstance.game is { hasCurrentLevel: true } game ? game.currentLevel.Value
            : OfflineRandomSeed >= 0 ? OfflineRandomSeed
            : (int)(Time.GetTimestamp() & int.MaxValue)
        );

    LevelDataContainer Generate(
        ILevelGenerator? generator,
        bool useExistingPositions,
        IRandomService random,
        out int tries
    )
    {
        tries = -1;
        if (useExistingPositions && generator != null && Level.Blocks.Length > 0)
            return generator.Generate([.. Level.Blocks.Select(block => block.Position)]);
        return TormelLevelGenerator.GetRandomLevel(
            Bounds.FromMinMax(Vector3.Zero, RandomLevelSize),
            RandomBlockPool,
            MaxBlockCount,
            random,
            RandomSolvableGuaranteed,
            FillCenter,
            out tries
        );
    }

    /// <summary>
    /// The checks of the generators let blocks creep forward, the game doesn't: a level that can't be won comes last,
    /// and its states, which may be endless, aren't searched.
    /// </summary>
    float Rate(BlockData[] blocks) =>
        DifficultyRatingType == DifficultyType.None ? 0
        : !Solver.CanEmpty(blocks) ? -1
        : DifficultyRatingType == DifficultyType.SolvedStates
            ? TormelLevelSolver.GetSolvedStatesDifficulty(blocks, out _)
        : TormelLevelSolver.GetAvailableMovesDifficulty(blocks, out _);
}
