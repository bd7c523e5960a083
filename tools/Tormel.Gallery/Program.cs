/*
 * Chooses the tool's work by the first argument and returns the exit code: what the chosen job
 * returns, or 2 with the help text when no pattern fits. Patterns also check the number of words,
 * so "levels" with only one number ends in the help. The word "dark" may stand anywhere among the
 * optional words of the level commands and is taken out before the rest is read.
 */
using System.Globalization;
using Tormel.Desktop.Window;
using Tormel.Gallery;

switch (args)
{
    case []:
        return new Browser().Run();
    case ["shots", var folder, .. var words]:
        // Words that name a guise choose guises, in the order of Guise.All; the others form the
        // part of a name. "shots out dark main menu" gives the dark guise and "main menu".
        var guises = Guise.All.Where(guise => words.Contains(guise.Name)).ToArray();
        var part = string.Join(' ', words.Except(Guise.All.Select(guise => guise.Name)));
        return new Shots(folder, part, guises is [] ? Guise.Usual : guises).Run();
    case ["levels", var folder, var first, var last, .. var more]:
        using (var sheets = new LevelSheets(folder, more.Contains("dark")))
            return sheets.DrawLevels(
                Number(first),
                Number(last),
                more.FirstOrDefault(word => word != "dark", "")
            );
    case ["skins", var folder, var level, .. var more]:
        using (var sheets = new LevelSheets(folder, more.Contains("dark")))
            return sheets.DrawSkins(Number(level), [.. more.Where(word => word != "dark")]);
    case ["windows", var folder, .. var more]:
        using (var sheets = new LevelSheets(folder, more.Contains("dark")))
            return sheets.DrawWindows([.. more.Where(word => word != "dark").Select(Number)]);
    case ["face", var file]:
        using (var display = new Display(Stage.Content, 64, 64, isHidden: true))
        using (var face = new FacePainter(display).Paint())
            PictureFile.Write(face, file);
        return 0;
    default:
        Console.Error.WriteLine(
            """
            Without arguments: a window with all previews.
            shots FOLDER [PART OF A NAME] [GUISE...] writes the pictures of all previews; guises are light, dark, long, german,
                                                   french, german-dark and french-dark, the first three unless some are named
            levels FOLDER FIRST LAST [SKIN] [dark] draws levels as a player first sees them
            skins FOLDER LEVEL [SKIN...] [dark]    draws a level in several block skins, or in all
            windows FOLDER LEVEL... [dark]         draws levels in windows of several shapes
            face FILE                              paints the game's emblem out of real blocks
            """
        );
        return 2;
}

// Reads numbers the same way on every machine; a word that is no whole number throws.
static int Number(string word) => int.Parse(word, CultureInfo.InvariantCulture);
