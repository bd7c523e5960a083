using System.Globalization;
using Tormel.Engine.Assets;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Levels.Layouts;
using Tormel.Game.Levels.Making;
using Tormel.LevelMaker;
using Tormel.LevelMaker.Shapes;

var content = new Content("content");
switch (args)
{
    case ["make", var book, .. var numbers]:
        MakeLevels(book, numbers);
        break;
    case ["draw", var book, var picture]:
        DrawLevels(book, picture);
        break;
    case ["rate", var book]:
        RateLevels(book);
        break;
    case ["shapes", var pattern, var turns, var picture]:
        DrawShapes(pattern, int.Parse(turns, CultureInfo.InvariantCulture), picture);
        break;
    case ["random", var x, var y, var z, var picture]:
        Drafts.MakeRandom(x, y, z, picture);
        break;
    case ["mesh", var file, var size, var picture]:
        Drafts.MakeFromMesh(file, size, picture);
        break;
    case ["states", var level, var picture]:
        Drafts.DrawStates(LevelLibrary.Load(content, level)!, picture);
        break;
    default:
        Console.WriteLine(
            """
            Run in the folder above content/.
            make BOOK [NUMBER]...   makes the levels of content/levels/recipes/BOOK.txt, or some of them
            draw BOOK PICTURE       draws them as they are, with how hard they are
            rate BOOK               lists how hard they are
            shapes PATTERN TURNS PICTURE
                                    draws a level of each shape with a matching name
            random X Y Z PICTURE    tries some random levels in a box, prints and draws the hardest
            mesh OBJ SIZE PICTURE   prints and draws a level in the shape of a 3D model
            states LEVEL PICTURE    draws how a level, like Levels/TormelLevel_5, comes apart
            """
        );
        break;
}

IReadOnlyList<LevelRecipe> ReadBook(string book) =>
    RecipeBook.Read(content.ReadText($"levels/recipes/{book}.txt"));

Shape ReadShape(string name) => ShapeText.Read(content.ReadText($"levels/shapes/{name}.txt"));

void MakeLevels(string book, string[] numbers) =>
    Parallel.ForEach(ReadBook(book).Where(recipe => !recipe.DrawnByHand), recipe =>
    {
        if (numbers.Length > 0 && !numbers.Contains(NumberOf(recipe)))
            return;
        var shape = ReadShape(recipe.Shape);
        var blocks = LevelChooser.Make(shape, recipe);
        var file = Path.Combine(content.Folder, LevelLibrary.FileOf(recipe.Name));
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, LevelText.Write(shape.Name, blocks));
    });

string NumberOf(LevelRecipe recipe) => recipe.Name[(recipe.Name.LastIndexOf('_') + 1)..];

void DrawLevels(string book, string picture) =>
    ContactSheet.Write(
        picture,
        [
            .. ReadBook(book)
                .Select(recipe =>
                {
                    var blocks = LevelLibrary.Load(content, recipe.Name)!.Blocks;
                    return (Describe($"{NumberOf(recipe)} {recipe.Shape}", blocks), blocks);
                }),
        ]
    );

void RateLevels(string book)
{
    foreach (var recipe in ReadBook(book))
    {
        var difficulty = Difficulty.Of(LevelLibrary.Load(content, recipe.Name)!.Blocks);
        Console.WriteLine(
            string.Create(
                CultureInfo.InvariantCulture,
                $"{recipe.Name, -24} {recipe.Shape, -16} {difficulty.Blocks, 4} blocks, free {difficulty.FreeShare, 5:p0}, chain {difficulty.LongestChain, 3}, turns {difficulty.Turns, 3}, rating {difficulty.Rating, 5:f0}"
            )
        );
    }
}

void DrawShapes(string pattern, int turns, string picture) =>
    ContactSheet.Write(
        picture,
        [
            .. content
                .List("levels/shapes", pattern + ".txt")
                .AsParallel()
                .AsOrdered()
                .Select(file =>
                {
                    var name = Path.GetFileNameWithoutExtension(file);
                    var recipe = new LevelRecipe(
                        "",
                        name,
                        0.35f,
                        turns,
                        [],
                        false,
                        false,
                        false,
                        20
                    );
                    var blocks = LevelChooser.Make(ReadShape(name), recipe);
                    return (Describe(name, blocks), blocks);
                }),
        ]
    );

string Describe(string name, BlockData[] blocks)
{
    var difficulty = Difficulty.Of(blocks);
    return string.Create(
        CultureInfo.InvariantCulture,
        $"{name}: {blocks.Length}, {difficulty.FreeShare:p0}, {difficulty.Turns} t"
    );
}
