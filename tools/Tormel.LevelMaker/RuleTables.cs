using System.Text.Json;
using Tormel.Engine.Assets;
using Tormel.Game.Blocks.Levels.Layouts;

namespace Tormel.LevelMaker;

/// <summary>
/// Writes into the tuning of special blocks what the levels of a book say about them, so that a level made anew keeps
/// a rule that fits it.
/// </summary>
static class RuleTables
{
    const int CountsPerLine = 10;

    // A golden block comes when half of the pile is gone; on the other levels never.
    const int FirstWithGold = 11;
    const int MostForGold = 80;
    const int Never = 9999;

    // Six things to find need more time than a few.
    const int ManyItems = 6;

    public static void Write(Content content, IReadOnlyList<LevelRecipe> recipes)
    {
        var counts = (string rule, string indent) =>
            TuningFile.Map(
                With(rule, recipes).Select(recipe => (recipe.Number, recipe.Count(rule))),
                CountsPerLine,
                indent
            );
        TuningFile.Set(content, "ice-blocks", "IceBlocksCountInLevels", counts("ice", "  "));
        TuningFile.Set(content, "slime-blocks", "SlimeBlocksCountInLevels", counts("slime", "  "));
        TuningFile.Set(
            content,
            "rotate-blocks",
            "LevelConfiguration",
            TuningFile.List([counts("rotating", "    ")])
        );
        TuningFile.Set(
            content,
            "scavenger-hunt",
            "ScavengerHuntConfigurationSet",
            TuningFile.List([
                $"{{\n      {string.Join(",\n      ", With("hunt", recipes).Select(WriteHunt))}\n    }}",
            ])
        );

        var layouts = recipes.ToDictionary(
            recipe => recipe,
            recipe => LevelLibrary.Load(content, recipe.Name)!.Blocks
        );
        TuningFile.Set(
            content,
            "golden-block",
            "GoldenBlockExplicitFrequency",
            WriteGold(recipes, recipe => layouts[recipe].Length)
        );
        TuningFile.Set(
            content,
            "tormel-key-lock",
            "LevelData",
            TuningFile.List(
                With("locked", recipes)
                    .Select(recipe => RulePlaces.FindLock(recipe, layouts[recipe]))
            )
        );
        TuningFile.Set(
            content,
            "color-reaction-blocks",
            "ColorReactionLevelData",
            TuningFile.List(
                With("frozen", recipes)
                    .Select(recipe => RulePlaces.FindChain(recipe, layouts[recipe]))
            )
        );
    }

    static IEnumerable<LevelRecipe> With(string rule, IReadOnlyList<LevelRecipe> recipes) =>
        recipes.Where(recipe => recipe.Count(rule) > 0);

    /// <summary>One after the other two kinds of things to find, or a single kind.</summary>
    static string WriteHunt(LevelRecipe recipe)
    {
        var items = recipe.Count("hunt");
        var kinds = items < 4 ? [items] : Enumerable.Repeat(2, items / 2);
        return $$"""
            "{{recipe.Number}}": {
                    "Enabled": true,
                    "NumberOfRemainingBlocksToTriggerTheMode": 40,
                    "MinNumberOfRemainingBlocksToTriggerTheMode": 16,
                    "ModeDurationInSeconds": {{(items < ManyItems ? 45 : 60)}},
                    "NumberOfCollectables": [{{string.Join(", ", kinds)}}]
                  }
            """;
    }

    /// <summary>JSON within a JSON text, since this value can come from afar as one text.</summary>
    static string WriteGold(IReadOnlyList<LevelRecipe> recipes, Func<LevelRecipe, int> countBlocks)
    {
        var levels = recipes
            .Where(recipe => recipe.Number >= FirstWithGold)
            .Select(recipe => new
            {
                Level = recipe.Number,
                NumberOfMoves = recipe.Count("golden") > 0
                    ? Math.Min(countBlocks(recipe) / 2, MostForGold)
                    : Never,
            });
        var text = JsonSerializer.Serialize(new { FrequencyPerLevel = levels });
        return $"\"{text.Replace("\"", "\\\"", StringComparison.Ordinal)}\"";
    }
}
