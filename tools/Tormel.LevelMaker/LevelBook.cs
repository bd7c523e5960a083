using System.Globalization;
using Tormel.Engine.Assets;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Rules;
using Tormel.LevelMaker.Shapes;

namespace Tormel.LevelMaker;

/// <summary>The levels of a book: what a designer asked for, the picture, and what was made of it.</summary>
sealed class LevelBook(Content content)
{
    /// <param name="numbers">Only some of them, like "7" or "21-40".</param>
    public IEnumerable<LevelRecipe> Read(string book, params string[] numbers) =>
        RecipeBook
            .Read(content.ReadText($"levels/recipes/{book}.txt"))
            .Where(recipe =>
                numbers.Length == 0 || numbers.Any(range => IsInRange(recipe.Number, range))
            );

    static bool IsInRange(int number, string range)
    {
        var ends = range
            .Split('-')
            .Select(end => int.Parse(end, CultureInfo.InvariantCulture))
            .ToArray();
        return number >= ends[0] && number <= ends[^1];
    }

    public Shape ReadShape(string name)
    {
        var words = name.Split('+');
        var shape = ShapeText.Read(content.ReadText($"levels/shapes/{words[0]}.txt"));
        return words.Skip(1).Aggregate(shape, ShapeVariations.Apply);
    }

    public Shape ReadPicture(LevelRecipe recipe)
    {
        var shape = ReadShape(recipe.Shape);
        return (recipe.Mixed ? shape.WithoutColors() : shape).WithHiddenCellsFree();
    }

    public BlockData[] LoadBlocks(LevelRecipe recipe) =>
        LevelLibrary.Load(content, recipe.Name)!.Blocks;
}
