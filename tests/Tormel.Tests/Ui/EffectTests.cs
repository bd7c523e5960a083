/*
 * Plays the ring effect and checks where it appears, that it ends by itself and that its view is
 * used again. An effect created without a parent must find an active one.
 */
using System.Numerics;
using Tormel.Game.Base.Ui.Effects;
using Tormel.Game.Base.Ui.Views;
using Xunit;

namespace Tormel.Tests.Ui;

public class EffectTests : UiFixture
{
    [Fact]
    public void An_effect_ends_by_itself_and_its_view_plays_the_next_one_in_full()
    {
        var canvas = Contexts.game.gameCanvasEntity!.view.Value;
        var first = Contexts.game.CreateEffect("RingEffect", new(100, 50, 0), parent: canvas);
        Host.Run(0.4);
        var view = (StageView)first.view.Value;
        Assert.Equal(new Vector3(100, 50, 0), view.Node.LocalOffset);

        first.isDestroyed = true;
        Host.Run(0.1);
        // Given no position, so the first effect's offset of (100, 50, 0) would show up here if
        // the reused view kept it.
        var second = Contexts.game.CreateEffect("RingEffect", scale: new(2), parent: canvas);
        // Still alive after 0.5 seconds and gone after 1, although the view's first run was cut
        // short.
        Host.Run(0.5);
        Assert.True(second.isEnabled);
        Assert.Same(view, second.view.Value);
        Assert.Equal((Vector3.Zero, new Vector3(2)), (view.Node.LocalOffset, view.Node.LocalScale));
        Host.Run(0.5);
        Assert.Equal((false, false), (second.isEnabled, view.Node.Active));
    }

    [Fact]
    public void An_effect_of_the_interface_finds_its_canvas_by_itself()
    {
        var effect = Contexts.game.CreateEffect("RingEffect", new(100, 50, 0));
        Host.Run(0.1);
        var node = effect.view.Value.Node;
        Assert.True(node is { ActiveInHierarchy: true, Parent: not null });
        Assert.Equal(new Vector3(100, 50, 0), node.Position);
    }
}
