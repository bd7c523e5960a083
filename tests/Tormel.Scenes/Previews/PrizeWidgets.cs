using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Layouts;
using Tormel.Engine.Interface.Pictures;
using Tormel.Engine.Interface.Scrolling;
using Tormel.Engine.Interface.Texts;
using Tormel.Engine.Maths;
using Tormel.Engine.Motion;
using Tormel.Engine.Time.Timers;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Bars;
using Tormel.Game.Base.Ui.Labels;
using Tormel.Game.Base.Ui.Panels;
using Tormel.Game.Base.Ui.Popups;
using Tormel.Game.Base.Ui.Screens;
using Tormel.Game.Base.Ui.Texts;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Blocks.Interface;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Scenes.Previews;

/// <summary>Prizes, ways to them, and what stands around the pile in a mode.</summary>
static class PrizeWidgets
{
    [Shown]
    public static IEnumerable<Preview> List =>
        [
            new("kit/prizes and progress", Sheet),
            new("kit/moving toys", MovingToys, Seconds: 0.6),
            new("kit/multiplier popup", host => new UiStage(host).Open<Multiplied>(), 3.5),
            new("kit/screen of a pass", host => new UiStage(host).Open<Pass>()),
            new("kit/mode overlay", host => new UiStage(host).Contexts.game.Show<Race>()),
        ];

    static void Sheet(Host host)
    {
        _ = new UiStage(host);
        WidgetTable.Show(host, Prizes(), Ways());
    }

    /// <summary>Models that move on cards: each turns a little further than the one before.</summary>
    static void MovingToys(Host host)
    {
        _ = new UiStage(host);
        var rows = new Column { Spacing = 40 };
        foreach (var toy in (ReadOnlySpan<string>)["gift-box", "chest", "mascot"])
        {
            var row = Row();
            for (var i = 0; i < 4; i++)
            {
                row.Put(MovingToy(toy, 220, out var node));
                node.LocalRotation = Rotations.FromEuler(0, i * 40, 0);
                node.LocalPosition = new(0, i * 0.06f, 0);
                Timeline
                    .In(host.Scope)
                    .Loop(kind: LoopKind.Yoyo)
                    .Then(Tweens.Scale(node, 1 + i * 0.08f, 0.6f));
            }
            rows.Put(Card(row));
        }
        host.Interface.AddRoot("sheet", 5).Put(rows);
    }

    static Panel Prizes()
    {
        var table = new WidgetTable();
        foreach (var state in Enum.GetValues<PrizeState>())
            table.AddStates(() =>
                new PrizeTile("gem", "+5", Nothing) { Caption = "Day 3", State = state }
            );
        table.AddStates(() => new PrizeTile("chest", "", Nothing, 130) { State = PrizeState.Open });
        table.AddStates(() => new ProgressRing(150, 0.7f, Icon("star", 70)));
        return new Panel(table) { Padding = 60 };
    }

    static Column Ways()
    {
        var level = new MilestoneBar(0.55f).Sized(760, 56);
        level.Put(0).Put(0.5f, Icon("gift", 90), 84).Put(1, Icon("chest", 110), 90);
        var upright = new MilestoneBar(0.4f, isUpright: true).Sized(56, 420);
        for (var i = 0; i < 4; i++)
            upright.Put(i / 3f, Text($"{i * 10}", UiLabelStyle.SmallNumber), 90);
        var timer = new CountdownTimer(95);
        timer.Start();
        var map = new Element().Sized(520, 420);
        map.Put(
            new MapLine(new(40, 40), new(260, 160), new(120, 380), new(480, 330)) { Walked = 2.5f }
        );
        var card = Card(
            Gap(60),
            level,
            new MultiplierBar([2, 3, 5, 3, 2]) { Needle = 0.5f, IsMoving = false },
            new MultiplierBar([2, 4]) { Needle = 0.1f, IsMoving = false }.Sized(400, 90),
            Row(
                Name("<size=900%> Game.Name"),
                new TimerLabel(timer, UiLabelStyle.Number),
                new TimerLabel(timer, UiLabelStyle.Number) { UrgentBelow = 100 }
            ),
            Row(Slice(Filling.Upwards), Slice(Filling.Sideways), Slice(Filling.Round)),
            Row(upright.Wide(180), map),
            ManyTabs()
        );
        card.Spacing = 40;
        card.Padding = 48;
        return Column(card).Wide(960);
    }

    static UiIcon Slice(Filling filling)
    {
        var empty = Icon("heart-plain", 110, static (theme, _) => theme.Well);
        var full = Icon("heart", 110);
        (full.Filling, full.Filled) = (filling, 0.7f);
        empty.Put(full);
        return empty;
    }

    static Column ManyTabs()
    {
        var pager = new Pager().Sized(860, 120);
        var tabs = new Tabs(
            pager,
            ("calendar", "January"),
            ("calendar", "February"),
            ("calendar", "March"),
            ("calendar", "April"),
            ("calendar", "May"),
            ("calendar", "June")
        ).Sized(860, 116);
        for (var page = 0; page < 6; page++)
            pager.AddPage().Put(CardTitle($"Page {page + 1}"));
        tabs.Selected = 2;
        return Column(tabs, pager);
    }

    static void Nothing() { }

    sealed class Multiplied : RewardPopup
    {
        protected override void Build()
        {
            Figure("chest");
            ShowCounters("GC", "paintballs");
            Add(Title("Golden block!"), Subtitle("You have found 3 golden blocks"));
            AddMultiplier(60, new("level", "coin_multiplier"));
        }

        protected override void Pay(int times) { }
    }

    /// <summary>Two tracks of prizes with a way between them.</summary>
    sealed class Pass : FullScreen
    {
        const int Reached = 6;

        protected override string Title => "Season pass";

        protected override void Build()
        {
            Above(Card(new ProgressRow("Next prize", 3, 5).Wide(880)));
            Below(MainButton("Unlock all prizes", Close).Wide(900));
            for (var step = 0; step < 20; step++)
            {
                var row = Row(
                    Prize(step, "coin", $"+{step * 5 + 10}"),
                    Text($"{step + 1}", UiLabelStyle.Number, TextAlign.Center).Wide(160),
                    Prize(step, step % 3 == 0 ? "gift" : "gem", $"+{step + 1}")
                );
                Add(row);
                if (step == Reached)
                    BringIntoSight(row, seconds: 0);
            }
        }

        static PrizeTile Prize(int step, string picture, string amount) =>
            new PrizeTile(picture, amount, Nothing, 110)
            {
                State =
                    step < Reached ? PrizeState.Taken
                    : step == Reached ? PrizeState.Open
                    : PrizeState.Locked,
            }.Growing();
    }

    sealed class Race : ModeOverlay
    {
        protected override void Build()
        {
            Title("Race");
            Places.TopLeft.Put(new Chip("trophy", 3));
            Places.UnderTitle.Put(
                new Bar(0.6f).Sized(580, 44),
                Text("12 blocks to go", UiLabelStyle.Sky with { MaxSize = 46 })
            );
            Places.LeftSide.Put(IconButton("smile", Nothing));
            Places.RightSide.Put(IconButton("bolt", Nothing), IconButton("bomb", Nothing));
            Places.Foot.Put(Button("Boost", Nothing).Sized(320, 124));
            Places.TopRight.Put(IconButton("close", Nothing));
        }
    }
}
