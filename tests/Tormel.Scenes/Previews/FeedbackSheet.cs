/*
 * Shows the parts of the interface that move or react, in two previews. Feedback puts looping
 * animations on buttons and then sets off effects that pass by, such as rings, flying coins and a
 * tooltip. Spotlight opens the game screen and darkens it around the settings button. Both run the
 * host for a second midway, because what follows needs an interface that is already laid out.
 */
using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Maths;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Attention;
using Tormel.Game.Base.Ui.Buttons;
using Tormel.Game.Base.Ui.Effects;
using Tormel.Game.Base.Ui.FlyingIcons;
using Tormel.Game.Base.Ui.Panels;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Main.Dock;
using Tormel.Game.Main.GameScreen;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Scenes.Previews;

/// <summary>What moves to be seen, or answers what the player does.</summary>
static class FeedbackSheet
{
    [Shown]
    public static IEnumerable<Preview> List =>
        [new("kit/feedback", Feedback, Seconds: 0.25), new("kit/spotlight", Spotlight)];

    static void Feedback(Host host)
    {
        RandomService.CreateRandomServices(4);
        var game = new UiStage(host).Contexts.game;
        var root = host.Interface.AddRoot("sheet", 0);
        var attention = Row(
            Moving("Glint", new UiGlint()),
            Moving("Pulse", new UiPulse()),
            Moving("Bounce", new UiScaleBounce()),
            Moving("Hop", new UiNotification())
        );
        // Kept in a variable, because the tooltip at the end points at it.
        var badge = new Badge();
        badge.Add(new BadgeShake());
        root.Put(
            attention.At(new(0.5f, 0.8f)),
            Row(new EmojiView(isGlad: true), new EmojiView(isGlad: false), badge)
                .At(new(0.5f, 0.6f))
        );
        // The looping animations are well under way after this second. The effects below start
        // only then, and the preview's 0.25 seconds catch them in flight.
        host.Run(1);
        var canvas = game.gameCanvasEntity!.view.Value;
        game.CreateEffect(
            "RingEffect",
            new(-300, -250, 0),
            color: Color.Hex(0xFFC531),
            parent: canvas
        );
        // Without a colour of its own, to compare with the tinted ring on the left.
        game.CreateEffect("RingEffect", new(300, -250, 0), parent: canvas);
        FloatingText.Show("+5", new(540, 640));
        FlyingIcons.Send("coin", new(200, 300), new Vector2(900, 300), count: 8);
        Tooltip.Show(badge, "Something new");
    }

    static UiButton Moving(string name, UiAnimation animation)
    {
        var button = Button(name, () => { }).Sized(240, 116);
        // The animation is added to the button as its child and moves it from there.
        button.Add(animation);
        return button;
    }

    static void Spotlight(Host host)
    {
        var game = new UiStage(host).Contexts.game;
        game.Show<TormelGameUiView>();
        game.Show<MenuBottomBarView>();
        host.Run(1);
        // Looked up after the run, since the hole takes the button's place on the screen and that
        // is known only once it is laid out.
        var settings = CanvasView.RootOf(CanvasLayer.Game).GetInChildren<SettingsButton>()!;
        _ = new Spotlight(CanvasView.RootOf(CanvasLayer.Foreground)) { Hole = settings.ScreenRect };
    }
}
