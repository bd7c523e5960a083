using System.Globalization;
using Tormel.Engine.Maths;
using Tormel.Scenes.Builder;

namespace Tormel.Tests.Builder;

/// <summary>Plays the builder from its first minute at the speed of a hand, and keeps a diary.</summary>
static class BuilderPace
{
    const double TooLong = 300;

    /// <param name="more">"duplicator" = asks this helper again and again; a folder = that of other content.</param>
    public static void Print(int seed, int islands, string[] more)
    {
        var content = Array.Find(more, Directory.Exists);
        var favourite = Array.Find(more, static word => !Directory.Exists(word));
        var diary = Play(seed, islands, favourite, content);
        foreach (var island in diary.Islands)
        {
            Console.WriteLine(island);
            foreach (var (at, what) in island.Events)
                Console.WriteLine(
                    string.Create(CultureInfo.InvariantCulture, $"    {at, 6:0.0} {what}")
                );
        }
    }

    /// <summary>Plays so many islands to their end.</summary>
    public static BuilderDiary Play(
        int seed,
        int islands,
        string? favourite = null,
        string? content = null
    )
    {
        using var game = new PlayedGame(PlayedGame.At(100), content: content);
        game.Player.WaitForLevel();
        RandomService.App = new RandomService(seed);
        var hand = new BuilderPlayer(game.Game.Host, game.Player)
        {
            TapTime = 0.75,
            ReadTime = 1.5,
            Favourite = favourite,
        };
        hand.Open();
        var begun = game.Player.Frame;
        var diary = new BuilderDiary();
        while (diary.Islands.Count <= islands && !BuilderDiary.IsOver)
        {
            hand.Act();
            diary.Look((game.Player.Frame - begun) / 3600.0);
            if (diary.Islands is [.., { Length: > TooLong } stuck])
                throw new TimeoutException($"Stuck: {stuck}");
        }
        return diary;
    }
}
