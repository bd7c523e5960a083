using System.Globalization;
using System.Numerics;
using Tormel.Engine;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;
using Tormel.Library.Levels;
using Tormel.Library.Levels.Meshes;

namespace Tormel.LevelMaker;

/// <summary>Levels to try out: what comes out is drawn and printed, ready to be kept as a level's file.</summary>
static class Drafts
{
    static Drafts() => Log.Written += (_, line) => Console.Error.WriteLine(line);

    /// <summary>The hardest of some random levels in a box.</summary>
    public static void MakeRandom(string x, string y, string z, string picture)
    {
        var draft = new LevelDraft(new())
        {
            RandomLevelSize = new(Number(x), Number(y), Number(z)),
            RandomBlockPool = [BlockType.Fwd1X1],
            FillCenter = true,
            GenerateMultipleAndPickTheHardestCount = 20,
        };
        draft.GenerateRandom(null, useExistingPositions: false);
        Show("Random", draft.Level, picture);
    }

    /// <summary>A level in the shape of a 3D model.</summary>
    public static void MakeFromMesh(string file, string size, string picture)
    {
        var draft = new LevelDraft(new()) { FillCenter = true };
        var mesh = new TormelLevelMesh(draft, ReadMesh(file)) { Size = Number(size) };
        var cells = mesh.GetAvailableCells(out _, out _);
        draft.Level.Blocks = new PeelingLevelGenerator(draft.CreateRandom()).Generate(cells).Blocks;
        Show(Path.GetFileNameWithoutExtension(file), draft.Level, picture);
    }

    /// <summary>Other blocks in the cells of a level, by one of the generators.</summary>
    public static void Refill(TormelPrefabLevel level, string blocks, string picture)
    {
        BlockType[] small = [BlockType.Fwd1X1];
        var draft = new LevelDraft(level);
        var random = draft.CreateRandom();
        ILevelGenerator generator = blocks switch
        {
            "linked" => new LinkedBlockLevelGenerator(random, true),
            "loose" => new LegacyLevelGenerator(small, random, true),
            _ => new DefaultLevelGenerator(small, random, true),
        };
        draft.GenerateRandom(generator, useExistingPositions: true);
        Show(blocks, draft.Level, picture);
    }

    /// <summary>How a level comes apart when all that can leave leaves at once.</summary>
    public static void DrawStates(TormelPrefabLevel level, string picture)
    {
        var draft = new LevelDraft(level);
        draft.LogSolverInfo();
        ContactSheet.Write(
            picture,
            [
                .. draft
                    .CreateStates()
                    .Where(state => state.Level.Blocks.Length > 0)
                    .Select(state => (state.Name, state.Level.Blocks)),
            ]
        );
    }

    static void Show(string name, TormelPrefabLevel level, string picture)
    {
        ContactSheet.Write(picture, [(name, level.Blocks)]);
        Console.Write(LevelText.Write(name, level.Blocks));
        if (LevelCheck.FindFault(level.Blocks) is { } fault)
            Console.Error.WriteLine($"The game would refuse this level: {fault}");
    }

    /// <summary>Reads corners and faces of an OBJ file; faces with more than three corners become fans.</summary>
    static Mesh ReadMesh(string file)
    {
        var corners = new List<Vector3>();
        var triangles = new List<int>();
        foreach (var line in File.ReadLines(file))
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words is ["v", var x, var y, var z, ..])
                corners.Add(new(Number(x), Number(y), Number(z)));
            else if (words is ["f", ..])
                for (var i = 2; i < words.Length - 1; i++)
                    triangles.AddRange([Corner(words[1]), Corner(words[i]), Corner(words[i + 1])]);
        }
        return new(Path.GetFileName(file), [.. corners], [.. triangles]);

        // Counted from 1, or backwards from the last one.
        int Corner(string word) =>
            (int)Number(word.Split('/')[0]) is > 0 and var index
                ? index - 1
                : corners.Count + (int)Number(word.Split('/')[0]);
    }

    static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}
