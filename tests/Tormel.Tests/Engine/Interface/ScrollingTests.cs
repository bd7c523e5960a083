using System.Numerics;
using Tormel.Engine.Input;
using Tormel.Engine.Interface.Layouts;
using Tormel.Engine.Interface.Scrolling;
using Tormel.Engine.Interface.Texts;
using Xunit;

namespace Tormel.Tests.Engine.Interface;

public class ScrollingTests : InterfaceFixture
{
    static readonly Vector2 middle = new(540, 960);

    [Fact]
    public void A_list_follows_the_finger_runs_on_and_springs_back_at_its_end()
    {
        var rows = new Column();
        var list = new ScrollView(rows, Root) { SizeDelta = new(600, 800) };
        for (var i = 0; i < 20; i++)
            _ = new Patch(rows);
        Host.Step();
        Assert.Equal(1200, list.Range);

        Drag(middle, middle + new Vector2(0, 300));
        var dragged = list.Offset;
        Assert.InRange(dragged, 200, 300);
        Release(middle + new Vector2(0, 300));
        Host.Run(3);
        Assert.InRange(list.Offset, dragged + 50, 1200);

        Host.Pointer.Turn(-20);
        Host.Run(1);
        Assert.Equal(1200, list.Offset);
        Drag(middle, middle + new Vector2(0, 300));
        Assert.True(list.Offset > 1200);
        Release(middle + new Vector2(0, 300));
        Host.Run(1);
        Assert.Equal(1200, list.Offset, 3);
        list.ShowAt((Patch)rows.Children[0]);
        Host.Run(1);
        Assert.Equal(0, list.Offset);
    }

    [Fact]
    public void The_wheel_moves_the_upright_list_also_over_a_row_that_runs_sideways()
    {
        var rows = new Column();
        var list = new ScrollView(rows, Root) { SizeDelta = new(600, 800) };
        var cards = new Row();
        var row = new ScrollView(cards, rows, isHorizontal: true) { SizeDelta = new(600, 800) };
        for (var i = 0; i < 20; i++)
        {
            _ = new Patch(rows);
            _ = new Patch(cards);
        }
        Host.Step();
        Host.Pointer.Move(middle);
        Host.Pointer.Turn(-1);
        Host.Run(1);
        Assert.Equal((180, 0), (list.Offset, row.Offset));

        Host.Keyboard.Press(Key.Shift);
        Host.Pointer.Turn(-1);
        Host.Run(1);
        Assert.Equal((180, 180), (list.Offset, row.Offset));
    }

    [Fact]
    public void Cells_of_several_heights_stand_below_each_other()
    {
        var cells = new CellColumn<int, Label>(
            static () => new Label(),
            static (label, height) => label.Text = $"{height}"
        )
        {
            HeightOf = static height => height,
            Spacing = new(0, 10),
            Records = [.. Enumerable.Range(0, 1000).Select(static i => i % 2 == 0 ? 100 : 300)],
        };
        var rows = new Column { Across = Align.Stretch };
        cells.SetParent(rows, keepWorld: false);
        var list = new ScrollView(rows, Root) { SizeDelta = new(600, 800) };
        Host.Run(0.1);
        Assert.Equal(1000 * 210 - 10 - 800, list.Range);
        Assert.Equal([0, 1, 2, 3], cells.Shown.Keys.Order());

        cells.ShowRecord(501, seconds: 0);
        Host.Run(0.1);
        var cell = cells.Shown[501];
        Assert.Equal((300, "300"), (cell.Size.Y, cell.Text));
        Assert.Equal(list.ScreenRect.Center.Y, cell.ScreenRect.Center.Y, 0);
    }

    [Fact]
    public void A_long_list_makes_only_the_cells_in_sight()
    {
        var made = 0;
        var cells = new CellColumn<int, Label>(
            () =>
            {
                made++;
                return new Label();
            },
            (label, number) => label.Text = $"{number}"
        )
        {
            Columns = 2,
            CellHeight = 190,
            Spacing = new(20, 10),
        };
        var rows = new Column { Across = Align.Stretch };
        _ = new Patch(rows);
        cells.SetParent(rows, keepWorld: false);
        var list = new ScrollView(rows, Root) { SizeDelta = new(620, 800) };
        cells.Records = [.. Enumerable.Range(0, 10_000)];
        Host.Step();
        Assert.Equal(300, cells.Shown[3].Size.X);
        Assert.Equal(320, cells.Shown[3].ScreenRect.MinX - list.ScreenRect.MinX);
        for (var i = 0; i < 100; i++)
        {
            list.Offset = i * 370;
            Host.Step();
            Assert.All(cells.Shown, cell => Assert.Equal($"{cell.Key}", cell.Value.Text));
            Assert.InRange(cells.Shown.Values.Min(cell => cell.ScreenRect.MinY), 0, 570);
        }
        cells.ShowRecord(5000, seconds: 0);
        Assert.Equal(middle.Y, cells.Shown[5000].ScreenRect.Center.Y, 1);
        Assert.InRange(made, 8, 16);

        cells.Records = [7];
        Host.Run(1);
        Assert.Equal(0, list.Offset);
        Assert.Equal("7", Assert.Single(cells.Shown).Value.Text);
    }

    [Fact]
    public void A_tap_stops_a_list_but_not_beyond_its_end_nor_between_two_pages()
    {
        var rows = new Column();
        var list = new ScrollView(rows, Root) { SizeDelta = new(600, 800) };
        for (var i = 0; i < 20; i++)
            _ = new Patch(rows);
        Host.Step();
        // Beside the patches.
        var beside = middle + new Vector2(200, 0);
        Drag(beside, beside - new Vector2(0, 300), steps: 3);
        Release(beside - new Vector2(0, 300));
        Assert.True(list.Offset < 0);
        Click(beside);
        Host.Run(1);
        Assert.Equal(0, list.Offset);

        list.Destroy();
        var pager = new Pager(Root) { SizeDelta = new(1080, 800) };
        pager.AddPage();
        pager.AddPage();
        Host.Step();
        pager.Page = 1;
        Host.Run(0.1);
        Click(middle);
        Host.Run(1);
        Assert.Equal(1080, pager.Offset);
    }

    [Fact]
    public void A_list_that_gets_shorter_on_its_way_down_ends_at_its_new_end()
    {
        var rows = new Column();
        var list = new ScrollView(rows, Root) { SizeDelta = new(600, 800) };
        for (var i = 0; i < 20; i++)
            _ = new Patch(rows);
        Host.Step();
        list.ScrollTo(1200);
        Host.Run(0.1);
        for (var i = 0; i < 8; i++)
            rows.Children[^1].Destroy();
        Host.Run(1);
        Assert.Equal((400, 400), (list.Range, list.Offset));
    }

    [Fact]
    public void A_drag_in_a_list_on_a_page_scrolls_down_or_turns_the_page()
    {
        var pager = new Pager(Root) { SizeDelta = new(1080, 800) };
        var rows = new Column();
        var list = new ScrollView(rows, pager.AddPage());
        list.Fill();
        for (var i = 0; i < 20; i++)
            _ = new Patch(rows);
        pager.AddPage();
        Host.Step();

        Drag(middle, middle + new Vector2(10, 200));
        Release(middle + new Vector2(10, 200));
        Assert.True(list.Offset > 100);
        Assert.Equal(0, pager.Page);
        Drag(middle, middle - new Vector2(200, 10));
        Release(middle - new Vector2(200, 10));
        Host.Run(1);
        Assert.Equal(1, pager.Page);
        Assert.Equal(1080, pager.Offset);
    }

    [Fact]
    public void Keys_and_the_wheel_turn_whole_pages()
    {
        var pager = new Pager(Root) { SizeDelta = new(1080, 800) };
        pager.AddPage();
        var part = new Patch(pager.AddPage()) { SizeDelta = new(200) };
        Host.Step();
        pager.AddPage();
        pager.ShowAt(part);
        Host.Run(1);
        Assert.Equal(1080, pager.Offset);

        // However many notches the wheel turns at once.
        pager.Page = 0;
        Host.Pointer.Move(middle);
        for (var notch = 0; notch < 9; notch++)
        {
            Host.Pointer.Turn(-1);
            Host.Run(0.1);
        }
        Host.Run(1);
        Assert.Equal((1, 1080), (pager.Page, pager.Offset));
    }

    [Fact]
    public void A_text_field_takes_what_is_typed_up_to_its_length()
    {
        var field = new TextField(Root) { MaxLength = 5 };
        var submitted = "";
        field.Submitted += text => submitted = text;
        Click(middle);
        Host.Keyboard.Type("Tor\tmel!");
        Host.Step();
        Assert.Equal("Torme", field.Text);
        foreach (var key in new[] { Key.Home, Key.Delete, Key.End, Key.Backspace, Key.Enter })
        {
            Host.Keyboard.Press(key);
            Host.Keyboard.Release(key);
            Host.Run(0.05);
        }
        Assert.Equal("orm", submitted);
    }
}
