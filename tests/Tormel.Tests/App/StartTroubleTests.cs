using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Base.App;
using Tormel.Game.Base.Loading;
using Tormel.Game.Main;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.App;

/// <summary>What a player reads when the game can't start.</summary>
public sealed class StartTroubleTests
{
    [Theory]
    [InlineData("ui.json", null, "content/tuning/ui.json: this file is missing.")]
    [InlineData("ui.json", "{", "content/tuning/ui.json: line 1 can't be read as JSON.")]
    [InlineData(
        "ice-blocks.json",
        """{"Speeed": 1, """,
        "content/tuning/ice-blocks.json: there is no value called \"Speeed\"."
    )]
    [InlineData(
        "physics.json",
        """{"Gravity3D": [0, 1, 0], """,
        "content/tuning/physics.json: \"Gravity3D\" stands there twice."
    )]
    [InlineData(
        "level-currency.json",
        """{"CurrencyFromLevelCompleteMax": 1, """,
        "content/tuning/level-currency.json: \"CurrencyFromLevelCompleteMax\" stands there twice."
    )]
    [InlineData(
        "ui.json",
        """{"SettingsScreenView": "Nowhere", "SplashScreenView": "SplashScreen"}""",
        "content/tuning/ui.json: there is no screen called \"Nowhere\"."
    )]
    [InlineData(
        "variants/theme-dark-skin.json",
        """{"Id": 1}""",
        "content/tuning/variants/theme-dark-skin.json: \"Id\" should be a text, not 1."
    )]
    public void A_mistake_in_a_file_is_one_sentence_on_the_screen_and_in_the_log(
        string file,
        string? beginning,
        string message
    )
    {
        using var content = GameHost.CopyTuning();
        var path = content.File("tuning/" + file);
        if (beginning == null)
            File.Delete(path);
        else
            File.WriteAllText(
                path,
                beginning.EndsWith(", ", StringComparison.Ordinal)
                    ? beginning + File.ReadAllText(path).TrimStart()[1..]
                    : beginning
            );
        var log = new List<string>();
        void Note(LogLevel level, string line) => log.Add(line);
        Log.Written += Note;
        try
        {
            using var game = Start(content.Path);
            var player = new Player(game);
            Assert.True(player.Press("Quit"));
            Assert.True(game.WantsToQuit);
            Assert.False(game.IsReady);
            Assert.Equal(message, game.Failure?.Message);
            Assert.Contains(message, log);
        }
        finally
        {
            Log.Written -= Note;
        }
    }

    [Theory]
    [InlineData("app", "\"GC\", ", "", "\"CurrencyIds\" lacks the coins, \"GC\".")]
    [InlineData(
        "lives",
        "\"MaxLives\": 3",
        "\"MaxLives\": -3",
        "\"MaxLives\" of \"LetterBlocks\" is below 0."
    )]
    public void Values_that_make_no_game_are_told_with_their_file(
        string file,
        string text,
        string mistake,
        string reason
    )
    {
        using var content = GameHost.CopyTuning();
        content.Replace($"tuning/{file}.json", text, mistake);
        using var game = Start(content.Path);
        Assert.True(new Player(game).Press("Quit"));
        Assert.Equal($"content/tuning/{file}.json: {reason}", game.Failure?.Message);
    }

    [Theory]
    [InlineData(
        "texts/base.txt",
        "Hello",
        "content/texts/base.txt: a line lacks its \"=\". Invalid property: Hello"
    )]
    [InlineData(
        "levels/Levels/TormelLevel_1.txt",
        "",
        "content/levels/Levels/TormelLevel_1.txt: the level has no blocks."
    )]
    public void Without_texts_or_a_first_level_there_is_no_half_game(
        string file,
        string text,
        string message
    )
    {
        using var content = GameHost.CopyTuning();
        File.WriteAllText(content.File(file), text);
        using var game = Start(content.Path);
        Assert.True(new Player(game).Press("Quit"));
        Assert.Equal(message, game.Failure?.Message);
    }

    [Fact]
    public void A_damaged_level_is_told_when_its_turn_comes_and_missing_sounds_are_only_silent()
    {
        using var content = GameHost.CopyTuning();
        File.WriteAllText(content.File("levels/Levels/TormelLevel_2.txt"), "");
        File.WriteAllText(content.File("sounds/cues.json"), "{");
        using var played = new PlayedGame(content: content.Path);
        Assert.True(played.Player.WaitForLevel());
        Assert.True(played.Player.ClearLevel());
        Assert.True(played.Player.Press("Continue"));
        Assert.True(played.Player.Press("Quit"));
        Assert.Equal(
            "content/levels/Levels/TormelLevel_2.txt: the level has no blocks.",
            played.Game.Failure?.Message
        );
        Assert.Contains(played.Log, static line => line.Contains("content/sounds/cues.json"));
    }

    [Theory]
    [InlineData("texts", "content/texts/base.txt: this file is missing.")]
    [InlineData("levels", "content/levels/Levels/TormelLevel_1.txt: this file is missing.")]
    public void A_missing_folder_is_told_by_the_file_that_was_looked_for(
        string missing,
        string message
    )
    {
        using var content = GameHost.CopyTuning();
        Directory.Delete(content.File(missing), recursive: true);
        using var game = Start(content.Path);
        game.Host.Run(1);
        Assert.Equal(message, game.Failure?.Message);
    }

    [Fact]
    public void A_step_that_takes_too_long_is_named_until_it_ends()
    {
        using var host = GameHost.Start();
        var step = new Slow();
        var loading = new LoadingSequence(_ => [new(step)], typeof(Slow));
        host.Updated += loading.Update;
        loading.Start().ContinueWith(_ => { }, TaskScheduler.Default);
        host.Run(19);
        Assert.Null(loading.Failure);
        host.Run(2);
        Assert.Equal("Start-up step \"slow\": It never finishes.", loading.Failure?.Message);
        step.Done.SetResult();
        host.Run(0.1);
        Assert.Null(loading.Failure);
    }

    [Theory]
    [InlineData(false, "Start-up step \"broken\": It failed: no")]
    [InlineData(true, null)]
    public void A_failed_step_matters_once_it_keeps_the_player_waiting(
        bool isReady,
        string? message
    )
    {
        using var host = GameHost.Start();
        var other = new Slow();
        var loading = new LoadingSequence(_ => [new(new Broken()), new(other)], typeof(Slow));
        host.Updated += loading.Update;
        loading.Start().ContinueWith(_ => { }, TaskScheduler.Default);
        host.Run(1);
        Assert.Null(loading.Failure);
        GameStateService.Instance.IsGameReady = isReady;
        other.Done.SetResult();
        host.Run(30);
        Assert.Equal(message, loading.Failure?.Message);
    }

    static TormelGame Start(string content) =>
        TormelGame.Start(
            new()
            {
                Store = new MemoryStore(),
                ContentFolder = content,
                OnError = Log.Exception,
            }
        );

    sealed class Broken() : Loader("broken")
    {
        protected override Task Load(LoaderCollection loaders) => throw new IOException("no");
    }

    sealed class Slow() : Loader("slow")
    {
        public TaskCompletionSource Done { get; } = new();

        protected override Task Load(LoaderCollection loaders) => Done.Task;
    }
}
