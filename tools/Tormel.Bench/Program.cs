using Tormel.Bench;
using Tormel.Bench.Entities;
using Tormel.Bench.Interface;
using Tormel.Bench.Levels;
using Tormel.Bench.Scene;
using Tormel.Bench.Window;

if (args is [Starting.EmptyWindow])
{
    Starting.OpenEmptyWindow();
    return 0;
}

// A new section is one line here.
ISection[] sections =
[
    new CreateAndDestroy(),
    new ReplaceAndTell(),
    new FlagAndWalk(),
    new MovingPile(),
    new GameInterface(),
    new LevelMaking(),
    new TapRules(),
    new MainTrack(),
    new LevelFrame(),
    new Bot(),
    new BusyFrame(),
    new Drawing(),
    new Starting(),
    new BuildTime(),
];

var wanted =
    args.Length == 0 ? sections.Where(section => !section.OnlyWhenNamed) : sections.Where(IsNamed);
if (!wanted.Any())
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
}
return 0;

bool IsNamed(ISection section) =>
    args.Any(name => section.Name.Contains(name, StringComparison.OrdinalIgnoreCase));
