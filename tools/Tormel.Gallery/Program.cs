using Tormel.Gallery;

// Without arguments: a window with all previews. "shots FOLDER [part of a name]": writes their pictures.
return args switch
{
    [] => new Browser().Run(),
    ["shots", var folder] => new Shots(folder, "").Run(),
    ["shots", var folder, var part] => new Shots(folder, part).Run(),
    _ => Usage(),
};

static int Usage()
{
    Console.Error.WriteLine("Usage: Tormel.Gallery [shots FOLDER [PART OF A NAME]]");
    return 2;
}
