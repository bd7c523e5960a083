/*
 * Checks the main screen's ways into features, its counters and its tools, mostly by showing
 * single views on the fixture's host and reading their elements. Features are registered through
 * MainScreen.Add with functions that are asked again later, so a test changes a captured variable
 * and runs the host to see the screen follow. The last test needs real blocks and badges and
 * therefore plays a whole game.
 */
using Tormel.Engine.Input;
using Tormel.Engine.Interface;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Panels;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Main.Dock;
using Tormel.Game.Main.FeatureButtons;
using Tormel.Game.Main.GameScreen;
using Tormel.Scenes.Previews;
using Xunit;

namespace Tormel.Tests.Ui;

public class MainScreenTests : UiFixture
{
    [Fact]
    public void A_way_into_a_feature_shows_once_it_is_open_and_steps_back_while_a_level_is_played()
    {
        var isOpen = false;
        var opened = 0;
        MainScreen.Add(
            Place.Calendar,
            new("calendar", "Calendar", () => opened++) { MayOpen = () => isOpen }
        );
        var screen = Contexts.game.Show<PlacesView>();
        Host.Run(1);
        var view = screen.view.Value.Node;
        Assert.False(view.Find("Calendar row")!.Active);

        // MayOpen reads this variable, so the row must appear without being added again.
        isOpen = true;
        Host.Run(1);
        Assert.True(view.Find("Calendar row")!.ActiveInHierarchy);
        Assert.Equal(News.New, Sign.Of(Place.Calendar).News);
        // Opening runs the action once and takes away the sign that the feature is new.
        MainScreen.Open(Place.Calendar);
        Host.Run(1);
        Assert.Equal((1, News.None), (opened, Sign.Of(Place.Calendar).News));

        // The row is looked up by name and the card is two parents above it, so another level of
        // nesting would break this line.
        var card = (Panel)view.Find("Calendar row")!.Parent!.Parent!;
        // One moved-out entity is enough for the level to count as being played, which dims the
        // card to 0.6. The start of a level brings it back to 1.
        Contexts.game.CreateEntity().isMovedOut = true;
        Host.Run(1);
        Assert.Equal(0.6f, card.Alpha, 0.01f);
        Contexts.game.ReplaceStartLevel(1);
        Host.Run(1);
        Assert.Equal(1, card.Alpha);
    }

    [Fact]
    public void At_most_three_features_ask_loudly()
    {
        // Every place claims to have news. Three may show it as Waiting, and the rest must still
        // show something weaker instead of None.
        foreach (var place in Enum.GetValues<Place>())
            MainScreen.Add(
                place,
                new("star", $"{place}", static () => { }) { HasNews = () => true }
            );
        var news = Enum.GetValues<Place>().Select(place => Sign.Of(place).News).ToArray();
        Assert.Equal(3, news.Count(static n => n == News.Waiting));
        Assert.DoesNotContain(News.None, news);
    }

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(400, 800)]
    public void Tab_goes_from_the_settings_over_the_tools_to_the_features_and_the_dock(
        int width,
        int height
    )
    {
        Host.Screen.Resize(width, height);
        MainScreens.AddSamples(200);
        Contexts.game.Show<TormelGameUiView>();
        Contexts.game.Show<PlacesView>();
        Contexts.game.Show<MenuBottomBarView>();
        Host.Run(1);
        var passed = new List<Element>();
        for (var i = 0; i < 10; i++)
        {
            // The key is up again after 0.05 seconds, so each round is one tap and moves the focus
            // by one.
            Host.Keyboard.Press(Key.Tab);
            Host.Run(0.05);
            Host.Keyboard.Release(Key.Tab);
            Host.Run(0.05);
            passed.Add(Host.Interface.Focus.Current!);
        }
        Assert.IsType<SettingsButton>(passed[0]);
        Assert.IsType<RestartButton>(passed[1]);
        // The end of a range is exclusive: these are the five stops 2 to 6, and the last three, 7
        // to 9, must lie within the PlacesView.
        Assert.All(passed[2..7], static tool => Assert.IsType<ToolButton>(tool));
        Assert.All(passed[7..], static place => Assert.NotNull(place.GetInParents<PlacesView>()));
    }

    [Fact]
    public void Many_counters_beside_the_name_end_before_the_buttons()
    {
        var shown = Contexts.game.Show<TormelGameUiView>();
        Host.Run(1);
        var screen = shown.view.Value.Node;
        var limits = screen.GetInChildren<LimitRow>()!;
        for (var i = 0; i < 3; i++)
            limits.Put(new LimitChip("moves", static () => 9, static left => $"{left} moves left"));
        Host.Run(1);
        var free = screen.GetInChildren<RestartButton>()!.ScreenRect.MinX - limits.ScreenRect.MaxX;
        // At least 1 keeps the row clear of the button; at most 60 makes sure that it fills its
        // room instead of ending far too early.
        Assert.InRange(free, 1, 60);
    }

    /// <summary>It is new only once all blocks are there, when the badges have begun already.</summary>
    [Fact]
    public void A_tool_that_was_never_used_has_its_turn_after_the_badges()
    {
        using var played = new PlayedGame(PlayedGame.At(30));
        played.Player.WaitForQuietLevel();
        var tools = played
            .Player.FindButtons(static button => button is ToolButton)
            .Cast<ToolButton>()
            .ToArray();
        Assert.NotEmpty(tools);
        // Waits until some icon has risen by more than 6, so that the check below falls in the
        // middle of a jump.
        Assert.True(
            played.Player.WaitFor(() => tools.Any(static tool => tool.Icon.LocalOffset.Y > 6), 40)
        );
        // Here anything above 0 counts, so a second tool that has barely begun to rise would fail
        // the test.
        Assert.Single(tools, static tool => tool.Icon.LocalOffset.Y > 0);
    }
}
