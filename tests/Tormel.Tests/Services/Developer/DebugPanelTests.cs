/*
 * Drives the developer panel in a running game, by keys and by running its tools directly. Tool
 * finds an option by the name it has at that moment, and the tests then look at what it did to the
 * level, the popups, the errors or its own value. Input and tools take effect as the game is
 * stepped, so steps or waits come before the checks.
 */
using Tormel.Engine.Input;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Main.Developer.ToolPanel;
using Xunit;

namespace Tormel.Tests.Services.Developer;

public sealed class DebugPanelTests
{
    [Fact]
    public void A_few_letters_and_enter_use_a_tool()
    {
        using var played = new PlayedGame(PlayedGame.At(completedLevels: 12));
        played.Player.WaitForLevel();
        var keyboard = played.Game.Host.Keyboard;
        DebugPanel.ListenToKey(played.Game.Host);

        keyboard.Press(Key.F1);
        played.Step(3);
        keyboard.Release(Key.F1);
        // Part of a name is enough to pick "Next Level", and Enter runs it: 12 completed levels
        // become 13.
        keyboard.Type("next lev");
        played.Step(3);
        keyboard.Press(Key.Enter);
        played.Step(3);
        Assert.Equal(13, LevelService.CompletedLevels);

        keyboard.Press(Key.F1);
        played.Step(3);
        // The search starts empty of matches for the earlier letters, so the tool's button isn't
        // on show.
        Assert.Null(played.Player.FindButton("Next Level"));
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void A_popup_behind_the_panel_leaves_it_the_keys()
    {
        using var played = new PlayedGame(PlayedGame.At(completedLevels: 12));
        played.Player.WaitForLevel();
        DebugPanel.Toggle();
        var focus = played.Game.Host.Interface.Focus;
        var search = focus.Current;
        Assert.NotNull(search);
        // Opens a popup that asks first. It comes up behind the panel and must not take the focus
        // from the search field.
        Tool("Delete User Data").Run();
        played.Player.Wait(1);
        Assert.Same(search, focus.Current);
        // The first Escape closes the panel and the second the popup. Nothing was confirmed, so
        // the 12 levels are still there.
        Press(Key.Escape);
        Assert.True(ModalService.Instance.HasAnyModalUi);
        Assert.Null(focus.Current);
        Press(Key.Escape);
        Assert.False(ModalService.Instance.HasAnyModalUi);
        Assert.Equal(12, LevelService.CompletedLevels);

        void Press(Key key)
        {
            played.Game.Host.Keyboard.Press(key);
            played.Game.Host.Keyboard.Release(key);
            played.Player.Wait(1);
        }
    }

    [Fact]
    public void What_a_tool_has_started_can_be_stopped_when_the_panel_is_opened_again()
    {
        using var played = new PlayedGame(PlayedGame.At(completedLevels: 12));
        played.Player.WaitForLevel();
        Tool("Start Auto Play").Run();
        Tool("Start Crashlytics Tester").Run();
        played.Player.Wait(1);
        Assert.Equal("Test exception - please ignore", Assert.Single(played.Errors).Message);

        // A running tool goes by its "Stop" name, so it has to be looked up again.
        Tool("Stop Auto Play").Run();
        Tool("Stop Crashlytics Tester").Run();
        var left = PlayedGame.Left;
        played.Player.Wait(3);
        Assert.Equal(left, PlayedGame.Left);
        Assert.Single(played.Errors);
    }

    /// <summary>
    /// Searches all groups afresh on each call; a name that isn't there throws.
    /// </summary>
    static DebugOption Tool(string name) =>
        DebugOptions.Find().SelectMany(static group => group).First(option => option.Name == name);

    /// <summary>
    /// A step duration of 3 is cut to its limit of 1, "seven" is no number and leaves -1, and
    /// "false" reads back as "False".
    /// </summary>
    [Theory]
    [InlineData("Level", "5", "5")]
    [InlineData("Auto Play Step Duration", "3", "1")]
    [InlineData("Play Until Count", "seven", "-1")]
    [InlineData("Collect Golden Blocks", "false", "False")]
    public void Values_are_read_as_their_kind_within_their_limits(
        string name,
        string typed,
        string value
    )
    {
        using var played = new PlayedGame();
        played.Player.WaitForLevel();
        var option = Tool(name);
        option.Set(typed);
        Assert.Equal(value, option.Text);
    }
}
