using System.Numerics;
using Tormel.Engine.Input;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Pointing;
using Tormel.Engine.Motion;
using Tormel.Engine.Scene;
using Xunit;

namespace Tormel.Tests.Engine.Interface;

public class PointingTests : InterfaceFixture
{
    static readonly Vector2 middle = new(540, 960);

    [Fact]
    public void A_click_goes_to_the_top_most_and_must_end_where_it_began()
    {
        var below = new Patch(Root);
        var top = new Patch(Root);
        Click(middle);
        Assert.Equal(["focus", "down", "up", "click"], top.Heard);
        Assert.Empty(below.Heard);

        top.Heard.Clear();
        Drag(middle, middle + new Vector2(300, 0));
        Release(middle + new Vector2(300, 0));
        Assert.Equal(["down", "up"], top.Heard);
    }

    /// <summary>Whoever clicks twice out of habit meant the first thing, not what has come in its place.</summary>
    [Theory]
    [InlineData(0.1, 0, false)]
    [InlineData(0.1, 40, true)]
    [InlineData(0.5, 0, true)]
    public void The_second_half_of_a_double_click_presses_nothing_new(
        double after,
        float aside,
        bool isPressed
    )
    {
        var below = new Patch(Root);
        var top = new Patch(Root);
        Click(middle);
        top.Destroy();
        Host.Run(after);
        Click(middle + new Vector2(aside, 0));
        Assert.Equal(isPressed, below.Heard.Contains("click"));
    }

    [Fact]
    public void All_on_a_node_hear_of_a_press_even_if_the_first_one_adds_another()
    {
        var patch = new Patch(Root);
        patch.Add(new Shrinking());
        Click(middle);
        Assert.Empty(Errors);
        Assert.Equal(["focus", "down", "up", "click"], patch.Heard);
    }

    /// <summary>Notes the size of its node while it is pressed.</summary>
    sealed class Shrinking : Behaviour, IPointerDown, IPointerUp
    {
        public void OnPointerDown(PointerEvent pointer) => RestPose.Hold(Node, this);

        public void OnPointerUp(PointerEvent pointer) => Node.Get<RestPose>()!.Release(this);
    }

    [Fact]
    public void What_is_hidden_faded_out_or_not_interactive_lets_presses_through()
    {
        var below = new Patch(Root);
        var group = new Element("group", Root);
        var top = new Patch(group);
        foreach (
            var hide in new Action<bool>[]
            {
                hidden => group.IsInteractive = !hidden,
                hidden => group.Active = !hidden,
                hidden => group.Alpha = hidden ? 0 : 1,
                hidden => top.CatchesPointer = !hidden,
            }
        )
        {
            hide(true);
            below.Heard.Clear();
            Click(middle);
            Assert.Contains("click", below.Heard);
            hide(false);
        }
        Assert.Empty(top.Heard);
    }

    [Fact]
    public void The_interface_owns_a_press_that_began_on_it_and_none_that_began_beside_it()
    {
        _ = new Patch(Root);
        Press(middle);
        Assert.True(Host.Interface.IsPointerOver);
        Release(new(100, 100));
        Assert.True(Host.Interface.IsPointerOver);
        Host.Step();
        Assert.False(Host.Interface.IsPointerOver);
        Drag(new(100, 100), middle);
        Assert.False(Host.Interface.IsPointerOver);
    }

    [Fact]
    public void Tab_and_arrows_reach_what_is_not_covered_and_enter_presses_it()
    {
        var left = new Patch(Root) { AnchoredPosition = new(-200, 0) };
        var covered = new Patch(Root) { AnchoredPosition = new(0, 300) };
        var right = new Patch(Root) { AnchoredPosition = new(200, 0) };
        _ = new Element("lid", Root)
        {
            AnchoredPosition = new(0, 300),
            SizeDelta = new(200, 200),
            CatchesPointer = true,
        };
        Type(Key.Tab);
        Assert.Same(left, Host.Interface.Focus.Current);
        Type(Key.Right);
        Assert.Same(right, Host.Interface.Focus.Current);
        Type(Key.Enter);
        Assert.Equal(["focus", "down", "up", "click"], right.Heard);
        Type(Key.Tab);
        Assert.Same(left, Host.Interface.Focus.Current);
        Assert.Empty(covered.Heard);
    }

    void Type(Key key)
    {
        Host.Keyboard.Press(key);
        Host.Keyboard.Release(key);
        Host.Step();
        Host.Step();
    }
}
