using System.Numerics;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Layouts;
using Tormel.Engine.Interface.Texts;
using Tormel.Engine.Maths;
using Xunit;

namespace Tormel.Tests.Engine.Interface;

public class ElementTests : InterfaceFixture
{
    [Fact]
    public void Its_position_is_its_screen_point_and_setting_it_moves_it_there()
    {
        var panel = new Patch(Root) { SizeDelta = new(400, 200), AnchoredPosition = new(100, 50) };
        var child = new Patch(panel) { Anchor = new(1, 1), Pivot = new(1, 1) };

        Assert.Equal(new Rect(440, 910, 400, 200), panel.ScreenRect);
        Assert.Equal(new Vector3(840, 1110, 0), child.Position);
        child.Position = new(10, 20, 0);
        Assert.Equal(new Rect(-90, -80, 100, 100), child.ScreenRect);
        panel.LocalScale = new(0.5f);
        Assert.Equal(50, child.ScreenRect.Width, 3);
    }

    [Fact]
    public void A_stretched_element_follows_the_window()
    {
        var root = Host.Interface.AddRoot("window", 1, RootArea.Window);
        var veil = new Element("veil", root);
        veil.Fill(10);
        Assert.Equal(new Vector2(3072 - 20, 1900), veil.Size);
        Host.Screen.Resize(800, 1280);
        Assert.Equal(new Vector2(1200 - 20, 1900), veil.Size);
    }

    [Fact]
    public void A_row_shares_its_room_and_lets_texts_give_way()
    {
        var row = new Row(Root) { Spacing = 10, SizeDelta = new(400, 100) };
        var icon = new Patch(row);
        var text = new Label("short", row);
        var end = new Patch(row);
        text.Grow = 1;
        Assert.Equal(400 - 220, text.Size.X, 3);
        Assert.Equal(row.ScreenRect.MaxX, end.ScreenRect.MaxX, 3);

        text.Text = "a text that is much longer than the room that it has here";
        Assert.Equal(400 - 220, text.Size.X, 3);
        Assert.Equal(100, icon.Size.X);
        icon.Active = false;
        Assert.Equal(400 - 110, text.Size.X, 3);
    }

    /// <summary>An icon with its number beside a longer text: the number stays as large as the text.</summary>
    [Fact]
    public void What_joins_a_row_gets_the_height_that_was_set_before()
    {
        var row = new Row(Root);
        var label = new Label("7", row) { IgnoresLayout = true };
        label.Fill();
        label.Height = 150;
        _ = label.Needs();
        label.IgnoresLayout = false;
        Assert.Equal((150, 150), (label.Size.Y, row.Size.Y));
    }

    [Fact]
    public void Texts_give_way_alike_however_deep_they_stand()
    {
        var row = new Row(Root) { SizeDelta = new(400, 60) };
        var text = new Label("Collect all of it", row);
        var price = new Row(row);
        var icon = new Patch(price);
        var number = new Label("1,240", price);
        Assert.True(text.FittingSize < text.MaxSize);
        Assert.Equal(text.FittingSize, number.FittingSize, 0.5f);
        Assert.Equal(100, icon.Size.X);

        text.Wraps = true;
        text.Text = string.Join(' ', Enumerable.Repeat("many lines", 8));
        Assert.True(text.Size.Y <= row.Size.Y);
    }

    [Fact]
    public void A_column_grows_with_its_content_and_can_be_moved_by_hand_when_switched_off()
    {
        var column = new Column(Root) { Spacing = 20, Padding = new(30, 40) };
        var first = new Patch(column);
        var second = new Patch(column);
        Assert.Equal(new Vector2(160, 300), column.Size);
        Assert.Equal(120, first.ScreenRect.Y - second.ScreenRect.Y);

        var seat = second.ScreenRect;
        column.IsArranging = false;
        first.Active = false;
        Assert.Equal(seat, second.ScreenRect);
        column.IsArranging = true;
        Assert.Equal(column.ScreenRect.Center, second.ScreenRect.Center);
    }

    [Fact]
    public void Text_that_wraps_makes_its_column_higher()
    {
        var column = new Column(Root) { Width = 300 };
        var text = new Label("one", column) { Wraps = true };
        var before = column.Size.Y;
        text.Text = "one two three four five six seven eight nine ten";
        Assert.True(column.Size.Y >= before * 3);
    }

    [Fact]
    public void Two_sentences_get_a_line_each_where_there_is_room()
    {
        const string First = "Every block hides a letter.";
        var text = new Label($"{First} Can you spell it?", Root) { Wraps = true };
        var width = new Label(First, Root).Needs(2000).X;
        Assert.Equal(width, text.Needs(width + 40).X);
        Assert.True(text.Needs(width - 40).X < width);
    }

    [Fact]
    public void A_number_stays_in_the_line_of_what_it_counts()
    {
        const string Counted = "20 jewels of yours";
        var text = new Label($"Tickets and {Counted}", Root) { Wraps = true };
        var width = new Label(Counted, Root).Needs(2000).X;
        Assert.Equal(width, text.Needs(width + 1).X);
    }

    [Fact]
    public void Only_what_changed_is_drawn_again_and_rest_allocates_nothing()
    {
        var still = new Patch(Root, Color.Hex(0xFF0000)) { AnchoredPosition = new(-200, 0) };
        var moving = new Patch(Root, Color.Hex(0x00FF00));
        var label = new Label("12", moving);
        Draw();
        Assert.Equal(Color.Hex(0xFF0000), ColorAt(new(340, 960)));
        Assert.False(Host.Interface.HasChanged);

        label.Text = "13";
        moving.AnchoredPosition = new(200, 0);
        Assert.True(Host.Interface.HasChanged);
        Draw();
        Assert.Equal(Color.Hex(0x00FF00), ColorAt(new(700, 920)));
        Assert.Equal((1, 1), (still.Drawn, moving.Drawn));

        Assert.Equal(0, Garbage.Of(() => Host.Run(1)));
        Assert.False(Host.Interface.HasChanged);
    }

    [Fact]
    public void A_backdrop_hides_the_scene_once_it_is_there()
    {
        _ = new Patch(Root, Color.Hex(0xFF0000)) { SizeDelta = new(600, 600) };
        var backdrop = new Backdrop(Root) { Alpha = 0.5f };
        var popup = new Patch(Root, Color.Hex(0x0000FF));
        Draw();
        Assert.False(Host.Interface.HidesScene);
        backdrop.Alpha = 1;
        Draw();
        Assert.True(Host.Interface.HidesScene);
        Assert.Equal(Color.Hex(0x0000FF), ColorAt(new(540, 960)));
        Assert.InRange(ColorAt(new(540, 1240)).R, 0.5f, 0.99f);
        backdrop.Active = false;
        Assert.False(Host.Interface.HidesScene);
        Assert.NotNull(popup);
    }
}
