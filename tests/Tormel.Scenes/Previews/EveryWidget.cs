/*
 * Builds one sheet that shows the widgets of the kit side by side. Show sets up the stage and
 * hands two halves to WidgetTable: Controls, a table of small parts in their states, and Surfaces,
 * a column of panels, cards and rows filled with sample content. The callbacks do nothing, since
 * the sheet is there to be looked at.
 */
using Tormel.Engine;
using Tormel.Engine.Interface.Layouts;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Bars;
using Tormel.Game.Base.Ui.Buttons;
using Tormel.Game.Base.Ui.Labels;
using Tormel.Game.Base.Ui.LoadingOverlay;
using Tormel.Game.Base.Ui.Look;
using Tormel.Game.Base.Ui.Panels;
using Tormel.Game.Base.Ui.Screens;
using Tormel.Game.Base.Ui.Switches;
using Tormel.Game.Base.Ui.Texts;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Scenes.Previews;

/// <summary>All parts of the kit on one sheet, each in all its states.</summary>
static class EveryWidget
{
    public static void Show(Host host)
    {
        // Made for what its constructor sets up, so the result is dropped; it has to come before
        // the widgets are built.
        _ = new UiStage(host);
        WidgetTable.Show(host, Controls(), Surfaces(host));
    }

    static Panel Controls()
    {
        var table = new WidgetTable();
        // Gives the same button one row per style. The loop variable is new in each round, so each
        // function keeps its own style even if it is called later.
        foreach (
            var style in (ReadOnlySpan<UiButtonStyle>)
                [
                    UiButtonStyle.Sun,
                    UiButtonStyle.Violet,
                    UiButtonStyle.Mint,
                    UiButtonStyle.Coral,
                    UiButtonStyle.Light,
                ]
        )
            table.AddStates(() => Button("Play", Nothing, style).Sized(260, 116));
        // The table gets a function and not a finished widget, so it can build a separate one for
        // each state it shows.
        table.AddStates(() => IconButton("settings", Nothing));
        table.AddStates(() => new Chip("coin", 1240, more: Nothing));
        table.AddStates(() => new UiSwitch());
        table.AddStates(SwitchedOff);
        table.AddStates(() => new Slider(0.6f).Sized(250, 44));
        table.AddStates(() => new InputField { Text = "Mika" }.Sized(270, 110));
        return new Panel(table) { Padding = 60 };
    }

    static UiSwitch SwitchedOff()
    {
        var part = new UiSwitch();
        // Switched without animation, so that the sheet shows it at rest and not halfway.
        part.SetIsToggled(false, animated: false);
        return part;
    }

    static Column Surfaces(Host host)
    {
        // A function, because the tabs appear both on the violet panel and on the card, and each
        // place needs its own.
        Tabs MakeTabs() =>
            new Tabs(_ => { }, ("moves", "Moves"), ("clock", "Timed"), ("cards", "Memory")).High(
                116
            );
        var violet = new HeroPanel(
            Text("NEXT UP", UiLabelStyle.Eyebrow),
            Row(Text("Challenge 15", UiLabelStyle.HeroTitle).Growing(), new Spinner(110)),
            MakeTabs().Wide(860)
        );
        // Mixes the parts a popup is made of. The countdown ends five minutes after the time of
        // the host's clock, so it shows the same time left whenever the sheet is made.
        var card = Card(
            Heading(Celebration("Brilliant!"), Subtitle("Level 24 complete")),
            Copy(
                "Longer texts break into lines of about the same length, so that no word is left alone."
            ),
            Well(Caption("Reward"), Space(), Coins(45, isGain: true)),
            Progress("Next gift", 3, 5),
            new Bar(0.4f).High(44),
            MakeTabs(),
            Row(
                Tile("gem", "+5"),
                Column(
                    Row(new Badge("1"), new Badge("128") { Tone = Tones.Violet }, new Badge()),
                    new CountdownLabel(host.Clock.UtcNow.AddMinutes(5), UiLabelStyle.Number)
                )
            )
        );
        // Card takes only its children, so padding, alignment and spacing are set afterwards.
        card.Padding = 48;
        card.Across = Align.Stretch;
        card.Spacing = 28;
        var column = Column(
            card,
            violet,
            SwitchRow("sound", "Sound", () => true, Nothing),
            MenuRow("eye", "Privacy", Nothing),
            new ClosedCard("Challenges 21 – 30", "Finish 6 more to open")
        );
        column.Across = Align.Stretch;
        column.Spacing = 36;
        return column.Wide(960);
    }

    /// <summary>
    /// Stands in wherever a widget asks for a callback.
    /// </summary>
    static void Nothing() { }
}
