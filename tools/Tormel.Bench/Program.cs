/*
 * Runs the benchmark's sections in the order of the list and prints each one's figures, followed
 * by what its floor and its rest mean. Arguments narrow the list down by parts of section names;
 * without arguments all of them run. The exit code is 1 if no name fits.
 */
using Tormel.Bench;
using Tormel.Bench.Entities;
using Tormel.Bench.Interface;
using Tormel.Bench.Levels;
using Tormel.Bench.Play;
using Tormel.Bench.Scene;
using Tormel.Bench.Window;

// Starting launches this program again with this argument and parses all that it prints as one
// number, so this case must end before anything else is written.
if (args is [Starting.EmptyWindow])
{
    Starting.OpenEmptyWindow();
    return 0;
}

// A new section is one line here.
ISection[] sections =
[
    // First, as published programs were measured: what ran before changes how code is compiled.
    new ReplaceAndTell(),
    new CreateAndDestroy(),
    new FlagAndWalk(),
    new BusyFrame(),
    new Starting(),
    new GameFrames(),
    new SpecialBlocks(),
    new ModeFrames(),
    new FirstSight(),
    new Drawing(),
    new Painting(),
    new SkinDrawing(),
    new SkinChoice(),
    new EffectDrawing(),
    new GameInterface(),
    new LongLists(),
    new Memory(),
    new LevelMaking(),
    new TapRules(),
    new MainTrack(),
    new Bot(),
    new EndlessHour(),
    new BusyBoard(),
    new MovingPile(),
    new BuildTime(),
];

// Any one argument that fits is enough: "SKIN" picks "Choosing a skin" among others.
var wanted = sections.Where(section => args.Length == 0 || IsNamed(section)).ToArray();
if (wanted.Length == 0)
{
    Console.Error.WriteLine(
        $"Sections: {string.Join(", ", sections.Select(section => section.Name))}"
    );
    return 1;
}
foreach (var section in wanted)
{
    Console.WriteLine($"\n{section.Name}");
    section.Run(new Report());
    Report.Explain("floor", section.Floor);
    Report.Explain("rest", section.Rest);
}
return 0;

bool IsNamed(ISection section) =>
    args.Any(name => section.Name.Contains(name, StringComparison.OrdinalIgnoreCase));
