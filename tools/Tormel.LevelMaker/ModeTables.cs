using System.Globalization;
using Tormel.Engine.Assets;
using Tormel.Engine.Maths;
using Tormel.Game;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;
using Tormel.Library.Levels;

namespace Tormel.LevelMaker;

/// <summary>Writes into the tuning of the modes what follows from their levels' layouts.</summary>
static class ModeTables
{
    const int Seed = 300;

    // Of seven tiles in the row at most so many are taken when the blocks come in the order in which they were dealt.
    const int TilesInUse = 5;
    const int PerMatch = 3;

    // Taps to spare, as a share of those that are needed.
    const float SpareMatchMoves = 0.25f;
    const float SpareColorMoves = 0.3f;
    const int LeastSpareMoves = 4;

    const int FewestColors = 2;
    const int MostColors = 5;
    const float ShareOfColor = 0.6f;
    const int MovesAfterFail = 5;

    const int FewestPictures = 5;

    static readonly string[] pictures =
    [
        "star",
        "heart",
        "key",
        "smile",
        "crown",
        "gem",
        "bolt",
        "fire",
        "rocket",
        "gift",
        "coin",
        "cool",
        "ticket",
        "hunt-shell",
        "puzzle",
        "bulb",
        "drill",
        "shield",
        "hourglass",
        "medal",
    ];

    public static void Write(Content content, string mode, IReadOnlyList<LevelRecipe> recipes)
    {
        switch (mode)
        {
            case "match":
                Set("tormel-match-block", "BlockArrangementInLevels", DealKinds);
                break;
            case "color":
                Set("color-mode", "ColorModeLevelDataList", DealColors);
                break;
            case "pairs":
                Set("pair-mode", "PairModeLevelDataList", (recipe, _) => ChoosePictures(recipe));
                break;
        }

        void Set(string file, string name, Func<LevelRecipe, BlockData[], string> write) =>
            TuningFile.Set(
                content,
                file,
                name,
                TuningFile.List(
                    recipes.Select(recipe =>
                        write(recipe, LevelLibrary.Load(content, recipe.Name)!.Blocks)
                    )
                )
            );
    }

    /// <summary>
    /// Deals kinds in an order in which the blocks can leave, so that whoever finds this order never runs out of tiles.
    /// </summary>
    static string DealKinds(LevelRecipe recipe, BlockData[] blocks)
    {
        if (blocks.Length % PerMatch != 0)
            throw new FormatException($"{recipe.Shape} can't be cleared three by three.");
        var random = new RandomService(Seed + recipe.Number);
        var kindCount = Configs.TormelMatchBlock.BlockColors.Length;
        var inRow = new int[kindCount];
        var positions = new List<string>();
        var order = FindAnyOrder(blocks, random);
        for (var i = 0; i < order.Count; i++)
        {
            var open = Kinds(kind => inRow[kind] > 0);
            var missing = open.Sum(kind => PerMatch - inRow[kind]);
            var canOpen = inRow.Sum() < TilesInUse - 1 && order.Count - i >= missing + PerMatch;
            var opens = open.Length == 0 || canOpen && random.Bool(0.5f);
            var kind = random.Element(opens ? Kinds(kind => inRow[kind] == 0) : open);
            inRow[kind] = (inRow[kind] + 1) % PerMatch;
            positions.Add(
                $$"""{"BlockPosition": {{Cell(blocks[order[i]])}}, "TypeId": {{kind}}}"""
            );
        }
        return $$"""{"MoveCount": {{AddSpare(blocks.Length, SpareMatchMoves)}}, "Positions": [{{string.Join(", ", positions)}}]}""";

        int[] Kinds(Func<int, bool> isWanted) =>
            [.. Enumerable.Range(0, kindCount).Where(isWanted)];
    }

    /// <summary>Every free block has the same chance to be next.</summary>
    static List<int> FindAnyOrder(BlockData[] blocks, RandomService random)
    {
        var pile = new Pile(blocks);
        var left = Enumerable.Range(0, blocks.Length).ToList();
        var order = new List<int>();
        while (left.Count > 0)
        {
            var next = random.Element(left.FindAll(pile.CanLeave));
            pile.Remove(next);
            left.Remove(next);
            order.Add(next);
        }
        return order;
    }

    /// <summary>Asks for some blocks of each colour, and allows moves for the shortest way to them that it finds.</summary>
    static string DealColors(LevelRecipe recipe, BlockData[] blocks)
    {
        var random = new RandomService(Seed + recipe.Number);
        var all = Configs.ColorMode.AllObjectiveColors;
        var colors = Enumerable
            .Range(0, all.Length)
            .OrderBy(_ => random.Float())
            .Take(Math.Clamp(FewestColors + recipe.Number / 3, FewestColors, MostColors))
            .ToArray();
        var dealt = blocks.Select(_ => random.Element(colors)).ToArray();
        var wanted = colors
            .Select(color =>
                (Color: color, Count: (int)(ShareOfColor * dealt.Count(c => c == color)))
            )
            .ToArray();
        var moves = AddSpare(CountMoves(blocks, dealt, wanted), SpareColorMoves);
        var objectives = wanted.Select(color =>
            $$"""{"ObjectiveColor": {{Color(color.Color)}}, "ObjectiveCount": {{color.Count}}}"""
        );
        return $$"""{"TormelPrefabLevel": "{{recipe.Name}}", "MovementLimit": {{moves}}, "MovementRefillAmount": {{MovesAfterFail}}, "RandomSeed": {{Seed + recipe.Number}}, "ObjectiveDatas": [{{string.Join(", ", objectives)}}], "SavedLevelColorConfig": [{{string.Join(", ", dealt.Select(Color))}}]}""";

        string Color(int color) =>
            $$"""{"Color": "{{Hex(all[Array.IndexOf(colors, color)].Color)}}"}""";
    }

    static string Hex(Color color)
    {
        return $"#{Part(color.R)}{Part(color.G)}{Part(color.B)}";

        static string Part(float value) =>
            ((int)MathF.Round(255 * value)).ToString("X2", CultureInfo.InvariantCulture);
    }

    /// <summary>Takes again and again the wanted block with the fewest others in its way.</summary>
    static int CountMoves(BlockData[] blocks, int[] colors, (int Color, int Count)[] wanted)
    {
        var waiting = new WaitingBlocks(blocks);
        var left = wanted.ToDictionary(color => color.Color, color => color.Count);
        var gone = new HashSet<int>();
        while (left.Values.Any(count => count > 0))
        {
            var next = Enumerable
                .Range(0, blocks.Length)
                .Where(block => !gone.Contains(block) && left[colors[block]] > 0)
                .Select(block => waiting.FindBefore(block).Append(block).Except(gone).ToArray())
                .MinBy(way => way.Length)!;
            foreach (var block in next)
            {
                gone.Add(block);
                left[colors[block]]--;
            }
        }
        return gone.Count;
    }

    static string ChoosePictures(LevelRecipe recipe)
    {
        var random = new RandomService(Seed + recipe.Number);
        var chosen = pictures
            .OrderBy(_ => random.Float())
            .Take(FewestPictures + recipe.Number)
            .Select(picture => $$"""{"Name": "{{picture}}", "Color": "#FFFFFF"}""");
        return $$"""{"RandomSeed": {{Seed + recipe.Number}}, "LevelMaterials": [{{string.Join(", ", chosen)}}]}""";
    }

    static int AddSpare(int taps, float share) =>
        taps + Math.Max(LeastSpareMoves, (int)(share * taps));

    static string Cell(BlockData block) =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"[{block.Position.X}, {block.Position.Y}, {block.Position.Z}]"
        );
}
