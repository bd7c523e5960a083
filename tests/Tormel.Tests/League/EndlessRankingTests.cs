using Tormel.Engine.Maths;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Features.League.EndlessRanking;
using Tormel.Game.Features.League.Popups;
using Tormel.Game.Features.League.Profile;
using Xunit;

namespace Tormel.Tests.League;

public class EndlessRankingTests
{
    static GameContext World => PlayedGame.World;

    [Theory]
    [InlineData(0, 5000)]
    [InlineData(2500, 2550)]
    [InlineData(10_000, 100)]
    public void BlocksAreWorthAPlace(int blocks, int place)
    {
        using var host = GameHost.Start();
        RandomService.CreateRandomServices(1);
        World.ReplaceEndlessClearedBlocks(blocks);

        var contexts = Contexts.sharedInstance;
        Assert.Equal(place, EndlessLeaderboardService.GetDefaultRank(contexts, randomize: false));
        for (var i = 0; i < 50; i++)
            Assert.InRange(
                EndlessLeaderboardService.GetDefaultRank(contexts, randomize: true),
                Math.Max(place - 999, 1),
                place
            );
    }

    /// <summary>Others go on playing while the game is closed.</summary>
    [Theory]
    [InlineData(300, 301, 309)]
    [InlineData(4900, 3000, 3999)] // The blocks are worth more by now.
    public void APlaceFallsBackABitAtEachStart(int saved, int best, int worst)
    {
        using var game = new PlayedGame(PlayedGame.At(20));
        game.Player.WaitForLevel();
        World.ReplaceEndlessClearedBlocks(1021);
        World.ReplaceLeaderboardPlayer(new("Robin", 1021, null));
        World.ReplaceTormelLeaderboardRank(saved);
        game.Step(2);
        game.Game.Host.Store.SetString("Game.Endless.State", "{\"ClearedBlocks\":1021}");
        game.Restart();
        game.Player.WaitForLevel();

        Assert.Equal("Robin", World.leaderboardPlayer.Value.Name);
        Assert.InRange(World.tormelLeaderboardRank.Value, best, worst);
    }

    [Theory]
    [InlineData("not json")]
    [InlineData("{\"Player\":null,\"Rank\":-1}")]
    public void ADamagedPlaceIsNone(string saved)
    {
        var store = PlayedGame.At(20);
        store.SetString("Game.Endless.Leaderboard.User", saved);
        using var game = new PlayedGame(store);
        game.Player.WaitForLevel();

        Assert.False(World.hasTormelLeaderboardRank);
        Assert.InRange(
            EndlessLeaderboardService.GetCurrentLeaderboardRank(Contexts.sharedInstance),
            1,
            5000
        );
    }

    [Theory]
    [InlineData(3, 0, 5000)]
    [InlineData(500, 90, 5000)]
    [InlineData(4000, 4000, 3)]
    public void TheListClimbsWithThePlayerAndRemembersHim(int blocks, int gain, int rank)
    {
        using var game = new PlayedGame(PlayedGame.At(20));
        game.Player.WaitForLevel();
        World.ReplaceEndlessClearedBlocks(blocks + gain);
        World.ReplaceLeaderboardPlayer(new("Robin", blocks, null));
        World.ReplaceTormelLeaderboardRank(rank);
        World.Open<EndlessListPopup>();
        game.Step(20);
        Assert.NotNull(game.Player.FindText(Kit.Grouped(rank)));
        game.Step(200);

        var now = World.tormelLeaderboardRank.Value;
        Assert.Equal(blocks + gain, World.leaderboardPlayer.Value.Score);
        Assert.InRange(now, 1, rank + 9);
        if (rank > 10)
        {
            Assert.Equal(gain > 1, now < rank);
            Assert.NotNull(game.Player.FindText(Kit.Grouped(now)));
        }
        Assert.True(game.Player.Press("Continue"));
        Assert.Empty(game.Errors);
    }

    /// <summary>In both lists, also after the next start.</summary>
    [Theory]
    [InlineData("<b>Robin</b>")]
    [InlineData("\ud83d\udc69\u200d\ud83d\ude80 Zoë")]
    [InlineData("דנה כהן")]
    [InlineData("${name} Level.Complete", "${name} Level.Co")]
    [InlineData(
        "\ud83d\ude80\ud83d\ude80\ud83d\ude80\ud83d\ude80\ud83d\ude80\ud83d\ude80\ud83d\ude80\ud83d\ude80\ud83d\ude80",
        "\ud83d\ude80\ud83d\ude80\ud83d\ude80\ud83d\ude80\ud83d\ude80\ud83d\ude80\ud83d\ude80\ud83d\ude80"
    )]
    [InlineData("", "You")]
    [InlineData("   ", "You")]
    public void NamesAreShownAsTheyWereTyped(string typed, string? shown = null)
    {
        using var game = new PlayedGame(PlayedGame.At(20));
        game.Player.WaitForLevel();
        World.ReplaceEndlessClearedBlocks(12);
        Write<EndlessListPopup>();
        Write<LeaderboardProfilePopupView>();
        game.Restart();
        game.Player.WaitForLevel();

        Find<EndlessListPopup>();
        Find<LeaderboardRankupPopupView>();
        Assert.Empty(game.Errors);

        void Write<T>()
            where T : ModalStageView, new()
        {
            World.Open<T>();
            game.Step(60);
            Assert.True(game.Player.Write("Robin"));
            Assert.True(game.Player.Write(typed));
            Close();
        }

        void Find<T>()
            where T : ModalStageView, new()
        {
            World.Open<T>();
            game.Step(60);
            Assert.NotNull(game.Player.FindText(shown ?? typed));
            Close();
        }

        void Close()
        {
            ModalService.Instance.CloseAllPopups();
            ModalService.Instance.CloseAllScreens();
            game.Step(60);
        }
    }

    [Fact]
    public void WhoHasNoNameIsCalledSoInTheLanguageOfTheGame()
    {
        using var game = new PlayedGame(PlayedGame.At(20));
        game.Player.WaitForLevel();
        World.Open<EndlessListPopup>();
        game.Player.Wait(2);
        Assert.Equal("You", World.leaderboardPlayer.Value.Name);
        LocalizationService.Instance.Language = "German";
        game.Step(2);
        Assert.Equal("Du", World.leaderboardPlayer.Value.Name);
        World.ReplaceLeaderboardPlayer(World.leaderboardPlayer.Value with { Name = "Robin" });
        LocalizationService.Instance.Language = "French";
        game.Step(2);
        Assert.Equal("Robin", World.leaderboardPlayer.Value.Name);
    }
}
