/*
 * Sends keys to popups and list screens through the host's keyboard and checks where the focus
 * stands, what was pressed and how far a list has scrolled. Each test opens one of the nested
 * views on the fixture's stage, runs the host until the view is ready, and then sends keys through
 * Type or, for held keys, straight to the keyboard. The nested views keep their results in
 * properties, so a test reads them from the view that it opened. The pauses between keys are part
 * of each scenario, because buttons come in late and held keys repeat.
 */
using Tormel.Engine.Input;
using Tormel.Engine.Interface.Pointing;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Buttons;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Popups;
using Tormel.Game.Base.Ui.Screens;
using Tormel.Game.Base.Ui.ServicePopups;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Base.Wallet;
using Xunit;

namespace Tormel.Tests.Ui;

public sealed class KeyboardTests : UiFixture
{
    Focus Focus => Host.Interface.Focus;

    [Fact]
    public void Keys_begin_at_the_main_button_once_it_is_there()
    {
        var popup = (Question)Stage.Open<Question>().view.Value;
        Host.Run(0.6);
        // Build puts Yes in at 1.5 and only 0.6 seconds have run, so Enter finds no main button
        // and Tab can reach nothing but No. After the next pause about 2.3 seconds are over and Up
        // finds Yes.
        Type(Key.Enter);
        Assert.Equal("", popup.Pressed);
        Type(Key.Tab);
        Assert.Same(popup.No, Focus.Current);
        Host.Run(1.5);
        Type(Key.Up);
        Assert.Same(popup.Yes, Focus.Current);
        Type(Key.Enter);
        Assert.Equal("yes", popup.Pressed);
    }

    [Theory]
    [InlineData(ModalCategory.Screen)]
    [InlineData(ModalCategory.Popup)]
    public void Who_uses_keys_goes_on_in_a_popup_and_comes_back_to_the_same_place(
        ModalCategory category
    )
    {
        var list = (LongList)Stage.Open<LongList>(category).view.Value;
        Host.Run(1);
        Type(Key.Tab);
        // Fifteen of the thirty rows are passed so that the list must scroll to keep up; the two
        // checks below show that it did and that the focused row is still in sight.
        for (var i = 0; i < 15; i++)
            Type(Key.Down);
        var row = (UiButton)Focus.Current!;
        Assert.True(list.Offset > 500);
        Assert.InRange(row.ScreenRect.Center.Y, 0, 1920);

        // Enter runs Ask, which opens a popup over the list. The focus must go to its Yes without
        // another Tab, and return to the very same row object once it is answered.
        Type(Key.Enter);
        Host.Run(3);
        Assert.Equal("Yes", ((UiButton)Focus.Current!).Text);
        Type(Key.Enter);
        Host.Run(1);
        Assert.Same(row, Focus.Current);
        Type(Key.Escape);
        Host.Run(1);
        Assert.Equal((null, false), (Focus.Current, ModalService.Instance.HasAnyModalUi));
    }

    [Fact]
    public void Pages_and_ends_of_a_list_are_a_key_away()
    {
        var list = (LongList)Stage.Open<LongList>(ModalCategory.Screen).view.Value;
        Host.Run(1);
        foreach (var (key, least, most) in Steps)
        {
            Type(key);
            Host.Run(0.5);
            // Offset divided by Range is the share scrolled, from 0 at the top to 1 at the end. It
            // needs a Range above zero, which the thirty rows provide.
            Assert.InRange(list.Offset / list.Range, least, most);
        }
    }

    /// <summary>
    /// The order counts, as each key starts from where the one before left the list: PageUp is
    /// pressed at the end and so lands between 0.5 and 0.8.
    /// </summary>
    static (Key, float, float)[] Steps =>
        [(Key.PageDown, 0.2f, 0.5f), (Key.End, 1, 1), (Key.PageUp, 0.5f, 0.8f), (Key.Home, 0, 0)];

    /// <summary>Whoever presses for long must not skip what comes next.</summary>
    [Fact]
    public void Holding_a_key_moves_on_and_on_but_presses_once()
    {
        var popup = Stage.Open<Persistent>();
        Host.Run(1);
        var view = (Persistent)popup.view.Value;
        Host.Keyboard.Press(Key.Enter);
        Host.Run(2);
        Host.Keyboard.Release(Key.Enter);
        Assert.Equal(1, view.Presses);
        // Tab stays down from here on. At 0.4 seconds the focus is still on the first button, at
        // 0.55 it has moved on, so the repeat has to set in between.
        Host.Keyboard.Press(Key.Tab);
        Host.Run(0.4);
        Assert.Same(view.Buttons[0], Focus.Current);
        Host.Run(0.15);
        Assert.NotSame(view.Buttons[0], Focus.Current);
    }

    [Fact]
    public void The_back_key_gives_the_quiet_answer_and_never_deletes_anything()
    {
        var popup = (Question)Stage.Open<Question>().view.Value;
        // With only 0.1 seconds gone the popup is too young to be answered, so the first Escape
        // must do nothing; the second comes after about 0.7 seconds and counts as No.
        Host.Run(0.1);
        Type(Key.Escape);
        Assert.Equal("", popup.Pressed);
        Host.Run(0.5);
        Type(Key.Escape);
        Assert.Equal("no", popup.Pressed);
        Host.Run(1);

        // The coins bear witness: they would not be 100 any more if Escape had confirmed the
        // deletion.
        WalletSaves.Coins.Value = 100;
        Contexts.game.CreateAppPopup("DeleteSavedGamePopup");
        Host.Run(1);
        Type(Key.Escape);
        Host.Run(1);
        Assert.Equal((100, false), (WalletSaves.Coins.Value, ModalService.Instance.HasAnyModalUi));
    }

    void Type(Key key)
    {
        // Both calls come before the host runs, so even the shortest tap has to be noticed. The
        // 0.1 seconds after it let the view react and count towards the times in the tests.
        Host.Keyboard.Press(key);
        Host.Keyboard.Release(key);
        Host.Run(0.1);
    }

    sealed class Question : SimplePopup
    {
        public string Pressed { get; private set; } = "";
        public UiButton Yes { get; private set; } = null!;
        public UiButton No { get; private set; } = null!;

        protected override void Build()
        {
            // The answers are appended, so a button that fires twice gives "yesyes" and fails the
            // comparison.
            Yes = MainAnswer("Yes", () => Pressed += "yes");
            No = Answer("No", () => Pressed += "no");
            Add(At(1.5f, Yes), No);
        }
    }

    sealed class Persistent : Popup
    {
        public int Presses { get; private set; }
        public UiButton[] Buttons { get; private set; } = [];

        protected override void Build()
        {
            // All five buttons raise the same counter and none closes the popup, so a held Enter
            // could go on pressing and every extra press would be seen.
            Buttons = [.. Enumerable.Range(0, 5).Select(i => Kit.Button($"{i}", () => Presses++))];
            Add(Buttons);
        }
    }

    sealed class LongList : FullScreen
    {
        protected override string Title => "Rows";

        public float Offset => Scroll.Offset;
        public float Range => Scroll.Range;

        protected override void Build()
        {
            for (var i = 0; i < 30; i++)
                Add(Kit.MenuRow("eye", $"Row {i}", Ask));
        }

        void Ask() => new PopupsUIService(Contexts).ShowGenericPopup("Well?", "Sure?", "Yes");
    }
}
