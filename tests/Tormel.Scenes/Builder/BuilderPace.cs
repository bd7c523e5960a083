using Tormel.Engine.Maths;
using Tormel.Engine.Storage;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;

namespace Tormel.Scenes.Builder;

/// <summary>Plays the builder from its first minute at the speed of a hand, and keeps a diary.</summary>
public static class BuilderPace
{
    /// <summary>The helper that would make everything else worthless, if he could be had again and again.</summary>
    public const string Duplicator = "duplicator";

    const double TooLong = 300;

    /// <param name="seed">Of what crates hold.</param>
    /// <param name="islands">Play ends on the next one.</param>
    /// <param name="favourite">A helper whom they ask as often as they can.</param>
    public static BuilderDiary Play(int seed, int islands, string content, string? favourite = null)
    {
        var store = new MemoryStore();
        SavedProgress.SetWon(store, 100);
        using var game = TormelGame.Start(new() { Store = store, ContentFolder = content });
        var player = new Player(game);
        player.WaitForLevel();
        RandomService.App = new RandomService(seed);
        var hand = new BuilderPlayer(game.Host, player)
        {
            TapTime = 0.75,
            ReadTime = 1.5,
            Favourite = favourite,
        };
        hand.Open();
        var begun = player.Frame;
        var diary = new BuilderDiary();
        while (diary.Islands.Count <= islands && !BuilderDiary.IsOver)
        {
            hand.Act();
            diary.Look((player.Frame - begun) / 3600.0);
            if (diary.Islands is [.., { Length: > TooLong } stuck])
                throw new TimeoutException($"Stuck: {stuck}");
        }
        return diary;
    }
}
