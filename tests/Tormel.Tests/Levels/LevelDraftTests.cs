using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Rules;
using Tormel.Library.Levels;
using Tormel.Library.Levels.Meshes;
using Xunit;

namespace Tormel.Tests.Levels;

public sealed class LevelDraftTests : IDisposable
{
    /// <summary>A generator that takes two seconds, and makes the same row each time.</summary>
    sealed class SlowGenerator : TimeProvider, ILevelGenerator
    {
        long seconds;

        public override long TimestampFrequency => 1;

        public override long GetTimestamp() => seconds;

        public LevelDataContainer Generate(Vector3Int[] positions)
        {
            seconds += 2;
            return new([.. positions.Select(cell => LevelText.SmallBlock(cell, 0))]);
        }

        public bool IsSolvable(IReadOnlyList<BlockData> blocks) => true;
    }

    readonly List<string> heard = [];

    public LevelDraftTests() => Log.Written += Hear;

    public void Dispose() => Log.Written -= Hear;

    void Hear(LogLevel level, string line) => heard.Add(line);

    [Theory]
    [InlineData(DifficultyType.SolvedStates, 5, 3, "aborted after 2")]
    [InlineData(DifficultyType.SolvedStates, 2.5f, 0, "(SolvedStates)  (-1 tries)")]
    [InlineData(DifficultyType.None, 5, 3, "Please specify a difficulty Rating")]
    public void The_hardest_of_several_levels_is_looked_for_as_long_as_allowed(
        DifficultyType rating,
        float count,
        float duration,
        string note
    )
    {
        var generator = new SlowGenerator();
        var draft = new LevelDraft(new() { Blocks = LevelText.Read("row", "row\n<<<") })
        {
            Time = generator,
            DifficultyRatingType = rating,
            GenerateMultipleAndPickTheHardestCount = count,
            MaxGenerationDuration = duration,
        };
        draft.GenerateRandom(generator, useExistingPositions: true);
        Assert.StartsWith("random level 0, difficulty: ", heard.Single());
        Assert.Contains(note, heard.Single());
        Assert.Equal(3, draft.Level.Blocks.Length);
    }

    [Fact]
    public void A_seed_repeats_a_random_level_and_the_solver_tells_about_it()
    {
        LevelDraft Make()
        {
            var draft = new LevelDraft(new())
            {
                RandomLevelSize = new(3),
                RandomBlockPool = [BlockType.Fwd1X1],
                MaxBlockCount = 8,
                OfflineRandomSeed = 4,
            };
            draft.GenerateRandom(null, useExistingPositions: false);
            return draft;
        }
        var draft = Make();
        Assert.Equal(draft.Level.Blocks, Make().Level.Blocks);
        Assert.StartsWith("8 Blocks, solved States Difficulty: ", draft.GetSolverInfo());
        Assert.EndsWith("_solved", draft.CreateStates()[^1].Name);
        draft.RemoveSolved();
        Assert.InRange(draft.Level.Blocks.Length, 0, 7);
    }

    [Fact]
    public void A_mesh_becomes_a_level_of_its_shape()
    {
        // A pyramid with a square foot: the corners of the foot, then the tip.
        var pyramid = new Mesh(
            "Pyramid",
            [new(0, 0, 0), new(8, 0, 0), new(8, 0, 8), new(0, 0, 8), new(4, 8, 4)],
            [0, 1, 2, 0, 2, 3, 0, 4, 1, 1, 4, 2, 2, 4, 3, 3, 4, 0]
        );
        Assert.True(pyramid.IsPointInside(new(4, 2, 4)));
        Assert.False(pyramid.IsPointInside(new(0.5f, 4, 4)));

        var draft = new LevelDraft(new())
        {
            RandomBlockPool = [BlockType.Fwd1X1],
            FillCenter = true,
            RandomSolvableGuaranteed = false,
        };
        new TormelLevelMesh(draft, pyramid) { Size = 8 }.Bake();
        var layers = draft
            .Level.Blocks.CountBy(block => block.Position.Y)
            .OrderBy(layer => layer.Key);
        Assert.Equal([64, 36, 36, 16, 16, 4, 4], layers.Select(layer => layer.Value));
    }
}
