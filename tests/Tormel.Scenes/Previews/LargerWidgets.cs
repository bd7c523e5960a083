/*
 * Builds the second sheet of the kit, for parts too large for the first. Show places two halves
 * side by side: Rows, a table of pressable rows, cards and buttons in their states, and Scrolling,
 * a column with texts, a pager, a sideways list and a long list. The scrolling parts are held at a
 * fixed offset by StandingAt, so that they are seen in the middle of a scroll.
 */
using Tormel.Engine;
using Tormel.Engine.Interface.Layouts;
using Tormel.Engine.Interface.Scrolling;
using Tormel.Engine.Interface.Texts;
using Tormel.Engine.Scene;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Buttons;
using Tormel.Game.Base.Ui.Look;
using Tormel.Game.Base.Ui.Panels;
using Tormel.Game.Base.Ui.Screens;
using Tormel.Game.Base.Ui.Texts;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Features.MainTrack.Categories;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Scenes.Previews;

/// <summary>Rows and cards that can be pressed, and all that scrolls.</summary>
static class LargerWidgets
{
    public static void Show(Host host)
    {
        _ = new UiStage(host);
        WidgetTable.Show(host, Rows(), Scrolling());
    }

    static Panel Rows()
    {
        var table = new WidgetTable();
        table.AddStates(() => MenuRow("eye", "Privacy", Nothing).Wide(560));
        table.AddStates(() => SwitchRow("sound", "Sound", () => true, Nothing).Wide(560));
        // The same group twice, first with 4 of 10 levels done and then with all 10, which shows
        // it under way and finished.
        table.AddStates(() =>
            new GroupCard("Levels 1 – 10", LevelPicture.Of(4), 4, 10, Nothing).Wide(760)
        );
        table.AddStates(() =>
            new GroupCard("Levels 1 – 10", LevelPicture.Of(4), 10, 10, Nothing).Wide(760)
        );
        table.AddStates(() =>
        {
            // The listener does nothing, but it makes this a button with something to press, as in
            // the game.
            var tool = new ToolButton("bomb") { Count = 2 }.Sized(148, 156);
            tool.AddClickListener(static _ => { });
            return tool;
        });
        table.AddStates(() => MainButton("Continue", Nothing).Wide(560));
        table.AddStates(() =>
            Button(
                    Nothing,
                    UiButtonStyle.Sun,
                    Text("Unlock", UiLabelStyle.CardTitle),
                    Coins(250, size: 44)
                )
                .Sized(440, 124)
        );
        table.AddStates(() => new InputField { Hint = "Your name" }.Sized(440, 110));
        return new Panel(table) { Padding = 60 };
    }

    static Column Scrolling()
    {
        // The scrolling parts get fixed sizes, because their content is larger than the space they
        // should take here.
        var column = Column(
            Card(TextsOfAllKinds()),
            Turning().Sized(960, 420),
            Sideways().Sized(960, 300),
            LongList().Sized(960, 520)
        );
        column.Spacing = 50;
        return column;
    }

    static Column TextsOfAllKinds()
    {
        var texts = Column(
            Text("On the left", UiLabelStyle.Caption),
            Text("In the middle", UiLabelStyle.Caption, TextAlign.Center),
            Text("On the right", UiLabelStyle.Caption, TextAlign.Right),
            Text(
                "A <color=#EE4544>coloured</color> word, <size=60%>a small one</size> and 5<voffset=0.4em><size=60%>th</size></voffset>",
                UiLabelStyle.CardTitle,
                TextAlign.Center
            ),
            Row(Filled(0.25f), Filled(0.5f), Filled(1), new DoneMark(), new Eyebrow("Next up"))
        );
        // Stretched to the full width; in labels only as wide as their words, left, middle and
        // right would look alike.
        texts.Across = Align.Stretch;
        return texts.Wide(860);
    }

    /// <summary>How far something has come, shown by its picture.</summary>
    static UiIcon Filled(float share)
    {
        // Lays a heart filled to the given share over a plain one, so 0.25 shows a quarter of the
        // heart in colour and the rest as an empty shape.
        var icon = Icon("heart", 100);
        icon.Filled = share;
        var empty = Icon("heart-plain", 100, Tones.Well);
        empty.Put(icon);
        return empty;
    }

    /// <summary>Between its second and third page.</summary>
    static Pager Turning()
    {
        var pager = new Pager();
        foreach (var name in (string[])["First page", "Second page", "Third page"])
            pager.AddPage().Put(new HeroPanel(Text(name, UiLabelStyle.HeroTitle)).Sized(900, 360));
        // The pager is 960 wide, so the second page begins at 960. Going 240 further leaves three
        // quarters of it in view and brings in a quarter of the third.
        pager.Add(new StandingAt(960 + 240));
        return pager;
    }

    static ScrollView Sideways()
    {
        var row = new Row { Spacing = 24, Along = Align.Start };
        // Index counts from 0, so the first tile reads +1 and the last, the star, +6.
        foreach (
            var (i, picture) in new[] { "gem", "coin", "bomb", "key", "heart", "star" }.Index()
        )
            row.Put(Tile(picture, $"+{i + 1}"));
        var list = new ScrollView(row, isHorizontal: true);
        // Moves the first tile partly out of view, which shows how the list is cut off at its
        // edge.
        list.Add(new StandingAt(120));
        return list;
    }

    static ScrollView LongList()
    {
        // The first function builds an empty cell and the second writes a record into it. The cast
        // relies on the title being the first child of the panel, so a change to one function
        // needs a change to the other.
        var cells = new CellColumn<int, Panel>(
            static () => new Panel(CardTitle("")),
            static (cell, number) => ((UiLabel)cell.Children[0]).Text = $"Row {number}"
        )
        {
            // In two columns the 500 records make 250 rows, and each starts 144 below the one
            // before: 120 for the cell and 24 for the gap.
            CellHeight = 120,
            Spacing = new(24, 24),
            Columns = 2,
            Records = [.. Enumerable.Range(1, 500)],
        };
        var content = new Column { Across = Align.Stretch, Padding = new(40, 20) };
        content.Put(cells);
        var list = new ScrollView(content);
        // The arrows are put on the list they watch, not into its content, so they do not scroll
        // away with it.
        list.Put(new ScrollArrows(list));
        list.Add(new StandingAt(1300));
        return list;
    }

    static void Nothing() { }

    /// <summary>Holds a list at a place, as a finger does.</summary>
    sealed class StandingAt(float offset) : Behaviour
    {
        /// <summary>
        /// Sets the offset again at each update, so that no movement of the list itself can carry
        /// it off. The cast means it can be added only to a ScrollView or something derived from
        /// it, as the pager is.
        /// </summary>
        protected override void OnUpdate() => ((ScrollView)Node).Offset = offset;
    }
}
