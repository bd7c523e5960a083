/*
 * Runs one command from the command line on a book of levels, a shape or a single level. Making
 * levels is a chain: recipes are read from a book, each shape's picture becomes blocks, the blocks
 * are saved as text, and the tuning is then written from the whole book. Drawing and rating start
 * from blocks that are loaded, while shapes are made into levels only for a picture. The local
 * functions share the content and the book reader, which must exist before a command is chosen.
 */
using System.Diagnostics;
using System.Globalization;
using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Engine.Storage;
using Tormel.Game;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Rules;
using Tormel.LevelMaker;
using Tormel.LevelMaker.Shapes;
using Tormel.Library.Levels;

using var host = new Host(new() { Store = new MemoryStore(), ContentFolder = "content" });
var content = host.Content;

// Tuning is read at the first question, which must not come from several threads at once.
_ = Configs.Tormel;
// MakeLevels and DrawShapes call ReadPicture on this one reader from several threads at once, so
// whatever it keeps between calls has to bear that.
var books = new LevelBook(content);

// The patterns check the count of arguments as well as the words, so a command with one missing
// ends at the help text.
switch (args)
{
    case ["make", var book, .. var numbers]:
        MakeLevels(book, numbers);
        break;
    case ["rules", var book]:
        WriteRules(book);
        break;
    case ["draw", var book, var picture, .. var numbers]:
        DrawLevels(book, picture, numbers);
        break;
    case ["rate", var book, .. var numbers]:
        RateLevels(book, numbers);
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
    // The three words are only matched, not captured, so the chosen one is taken from args[2].
    case ["refill", var level, "small" or "linked" or "loose", var picture]:
        Drafts.Refill(LevelLibrary.Load(content, level)!, args[2], picture);
        break;
    case ["states", var level, var picture]:
        Drafts.DrawStates(LevelLibrary.Load(content, level)!, picture);
        break;
    default:
        Console.WriteLine(
            """
            Run in the folder above content/.
            make BOOK [NUMBER]...   makes the levels of content/levels/recipes/BOOK.txt, or some of them, like 7 21-40
            rules BOOK              writes into the tuning what follows from the levels, such as where a lock is; making
                                    them does so too
            draw BOOK PICTURE [NUMBER]...
                                    draws them as they are, with how hard they are
            rate BOOK [NUMBER]...   lists what their players search for, and what is wrong with them
            shapes PATTERN TURNS PICTURE
                                    draws a level of each shape with a matching name
            random X Y Z PICTURE    tries some random levels in a box, prints and draws the hardest
            mesh OBJ SIZE PICTURE   prints and draws a level in the shape of a 3D model
            refill LEVEL small|linked|loose PICTURE
                                    fills the cells of a level with other blocks, prints and draws it
            states LEVEL PICTURE    draws how a level, like Levels/TormelLevel_5, comes apart
            """
        );
        break;
}

void MakeLevels(string book, string[] numbers)
{
    // Returns only when all levels are written, which the tuning below relies on. If one throws,
    // the loop throws too and the tuning stays as it was. The printed lines come in the order in
    // which levels finish.
    Parallel.ForEach(books.Read(book, numbers).Where(recipe => !recipe.DrawnByHand), recipe =>
    {
        var start = Stopwatch.GetTimestamp();
        var shape = books.ReadPicture(recipe);
        var blocks = LevelChooser.Make(shape, recipe);
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        Console.WriteLine(
            $"{recipe.Number, 4} {recipe.Shape, -22}{blocks.Length, 4} blocks in {seconds:f1} s"
        );
        // The folder is created first because writing a file doesn't create it.
        var file = Path.Combine(content.Folder, LevelLibrary.FileOf(recipe.Name));
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // Pictures are dealt to one block after the other, so equal ones must not be neighbours.
        File.WriteAllText(
            file,
            book == "pairs"
                ? LevelText.WriteInOrder(shape.Name, Mix(blocks, recipe.Seed))
                : LevelText.Write(shape.Name, blocks)
        );
    });
    // Takes the whole book even when only some numbers were made.
    WriteRules(book);
}

BlockData[] Mix(BlockData[] blocks, int seed)
{
    var random = new RandomService(seed);
    // OrderBy asks for each block's random key just once, so this is a true shuffle, and its own
    // seeded source keeps it apart from other threads.
    return [.. blocks.OrderBy(_ => random.Float())];
}

void WriteRules(string book)
{
    // No numbers means every level of the book. For "main" each needs its level file by now, since
    // RuleTables loads all the layouts.
    var recipes = books.Read(book, []).ToArray();
    if (book == "main")
        RuleTables.Write(content, recipes);
    else
        ModeTables.Write(content, book, recipes);
}

void DrawLevels(string book, string picture, string[] numbers) =>
    ContactSheet.Write(
        picture,
        [
            .. books
                .Read(book, numbers)
                .Select(recipe =>
                {
                    var blocks = books.LoadBlocks(recipe);
                    return (Describe($"{recipe.Number} {recipe.Shape}", blocks), blocks);
                }),
        ]
    );

void RateLevels(string book, string[] numbers) =>
    LevelTable.Print([
        .. books
            .Read(book, numbers)
            .Select(recipe => (recipe, books.ReadPicture(recipe), books.LoadBlocks(recipe))),
    ]);

// Ordered, so the pictures keep the order of the file list though the levels are made in parallel.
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
                    // Equals a recipe line with "35" for how hard it is: a single number gives no
                    // search wish, and 35 / 100 is the 0.35 here. The last value is the seed, the
                    // same for each shape.
                    var recipe = new LevelRecipe(
                        "",
                        name,
                        null,
                        0.35f,
                        turns,
                        [],
                        false,
                        false,
                        false,
                        new Dictionary<string, int>(),
                        20
                    );
                    var blocks = LevelChooser.Make(books.ReadPicture(recipe), recipe);
                    return (Describe(name, blocks), blocks);
                }),
        ]
    );

string Describe(string name, BlockData[] blocks)
{
    var difficulty = Difficulty.Of(blocks);
    // A share of 0.35 is written as "35 %", whatever the machine's language.
    return string.Create(
        CultureInfo.InvariantCulture,
        $"{name}: {blocks.Length}, {difficulty.FreeShare:p0}, {difficulty.Turns} t"
    );
}
