using System.Globalization;
using Tormel.Scenes.Builder;
using Tormel.Scenes.Clumsy;
using Tormel.Scenes.Life;
using Tormel.Tests;
using Tormel.Tests.Engine.Storage;
using Tormel.Tests.Levels;

// The test runner doesn't come in here: tests start this program to kill it, and people to play a seed again.
switch (args)
{
    case ["save-until-killed", var folder]:
        SaveUntilKilled.Run(folder);
        break;
    case ["play-until-killed", var folder]:
        PlayUntilKilled.Run(folder);
        break;
    case ["play-badly", var seed, var seconds]:
        using (var player = new ClumsyPlayer(Number(seed), GameHost.Content))
        {
            player.Play(Number(seconds));
            Console.WriteLine($"seed {seed}: {player}");
        }
        break;
    case ["play-builder", var seed, var islands, .. var helper]:
        // "duplicator" = he is asked as often as he comes.
        var diary = BuilderPace.Play(
            Number(seed),
            Number(islands),
            GameHost.Content,
            helper.FirstOrDefault()
        );
        Console.WriteLine(string.Join("\n", diary.Islands.Select(static one => one.Story)));
        break;
    case ["play-days", var seed, var days, var minutes, var share, .. var levels]:
        using (
            var player = new PlayerOfDays(
                Number(seed),
                GameHost.Content,
                shareOfTrack: Number(share) / 100.0
            )
        )
        {
            // "10" = every day; "0,0,0,0,0,300,300" = from Monday to Sunday. A sixth word is how many levels a day are enough.
            var enough = levels is [var most] ? Number(most) : int.MaxValue;
            var week = minutes.Split(',').Select(Number).ToArray();
            for (var day = 1; day <= Number(days) && player.Faults.Count == 0; day++)
                if (week[(day - 1) % week.Length] is > 0 and var length)
                    Console.WriteLine(player.Play(day, length, enough));
            Console.WriteLine($"coins: {string.Join(", ", player.Purse)}");
            Console.WriteLine($"tokens: {string.Join(", ", player.Tokens)}");
            Console.WriteLine(string.Join("\n", player.Faults));
        }
        break;
}

static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
