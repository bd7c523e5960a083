using System.Globalization;
using Tormel.Scenes.Clumsy;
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
}

static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
