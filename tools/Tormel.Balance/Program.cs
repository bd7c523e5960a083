using Tormel.Balance;

// Plays the game as people do, and prints what came of it beside what is wanted. Run it in the folder above content/ after
// changing values or levels; give it the names of some parts to play only those.
(string Name, Func<IEnumerable<Finding>> Play)[] parts =
[
    ("levels", LevelBalance.Play),
    ("race", ModeBalance.Race),
    ("endless", ModeBalance.PlayEndless),
    ("challenges", ModeBalance.CompareChallenges),
    ("builder", BuilderBalance.Play),
    ("seasons", DaysBalance.PlaySeasons),
    ("months", DaysBalance.PlayMonths),
];
foreach (var (name, play) in parts)
    if (args.Length == 0 || args.Contains(name))
        foreach (var finding in play())
            Console.WriteLine(finding);
