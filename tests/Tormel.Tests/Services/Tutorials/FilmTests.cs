using System.Globalization;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Features.Tutorials.Films;
using Xunit;

namespace Tormel.Tests.Services.Tutorials;

public sealed class FilmTests
{
    static readonly VideoTutorialData ice = new() { VideoTutorialKey = "IceBlocks" };

    /// <summary>On a Turkish system "i" has another capital letter.</summary>
    [Theory]
    [InlineData("IceBlocks")]
    [InlineData("iceblocks")]
    public void The_mark_that_a_film_was_seen_is_the_same_on_every_system(string key)
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo("tr-TR");
        Assert.Equal("ICEBLOCKS_TUTORIAL_SEEN", VideoTutorialPopupService.TutorialSeenKey(key));
        CultureInfo.CurrentCulture = before;
    }

    [Fact]
    public void A_film_is_shown_once_and_only_after_it_was_made_ready()
    {
        using var played = new PlayedGame(PlayedGame.At(completedLevels: 5));
        played.Player.WaitForLevel();

        VideoTutorialPopupService.Show(ice);
        played.Step(5);
        Assert.False(ModalService.Instance.HasAnyModalUi);
        Assert.Contains(
            "Trying to show a video that is not armed. Arm video tutorial with key: IceBlocks",
            played.Log
        );

        VideoTutorialPopupService.Arm(ice);
        VideoTutorialPopupService.Arm(ice);
        VideoTutorialPopupService.Show(ice);
        Assert.True(played.Player.Press("Got it"));
        played.Player.Wait(1);
        Assert.Empty(PlayedGame.World.GetGroup(GameMatcher.VideoTutorialVideoPlayer));
        Assert.Equal(1, played.Game.Host.Store.GetInt("ICEBLOCKS_TUTORIAL_SEEN"));

        VideoTutorialPopupService.Arm(ice);
        VideoTutorialPopupService.Show(ice);
        played.Player.Wait(0.5);
        Assert.False(ModalService.Instance.HasAnyModalUi);
        Assert.Empty(played.Errors);
    }

    /// <summary>A feature names its film in its tuning; the film names its texts.</summary>
    [Fact]
    public void Every_film_that_a_feature_names_can_be_shown()
    {
        using var host = GameHost.Start();
        foreach (var tuning in Directory.GetFiles(Path.Combine(GameHost.Content, "tuning")))
        foreach (var key in KeysIn(File.ReadAllText(tuning)))
        {
            var film = Film.Load(key);
            var texts = Tormel.Game.Base.Texts.Localization.Current;
            Assert.NotEqual(film.Title, texts[film.Title]);
            Assert.NotEqual(film.Text, texts[film.Text]);
            Assert.All(film.Blocks, block =>
                Assert.InRange(
                    new[] { block.Comes, block.Leaves, block.Bumps, block.Bursts }.Max(),
                    0,
                    film.Seconds - 0.5f
                )
            );
        }
    }

    static IEnumerable<string> KeysIn(string json) =>
        System
            .Text.RegularExpressions.Regex.Matches(json, "\"VideoTutorialKey\": *\"(\\w+)\"")
            .Select(static found => found.Groups[1].Value);
}
