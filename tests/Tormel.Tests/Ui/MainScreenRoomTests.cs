/*
 * Opens the previews one after another, gathers what stands on the main screen in three window
 * sizes and reports each pair that overlaps and each thing that leaves the window. Look does this
 * for one preview: Collect walks the element tree, PlaceOf gives each thing its rectangle, and
 * Overlap and Holds judge it. Findings go into one sorted set shared by all previews, so a single
 * run names them all before the test fails.
 */
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Texts;
using Tormel.Engine.Maths;
using Tormel.Game.Base.Ui.Bars;
using Tormel.Game.Base.Ui.Blockers;
using Tormel.Game.Base.Ui.Buttons;
using Tormel.Game.Base.Ui.Fingers;
using Tormel.Game.Base.Ui.Panels;
using Tormel.Game.Features.Progression.Rank;
using Tormel.Game.Features.Tutorials.Overlays;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Ui;

/// <summary>Looks at all that can stand around the pile for things that lie over each other or reach out of the window.</summary>
public sealed class MainScreenRoomTests
{
    /// <summary>Shadows and soft edges may touch.</summary>
    const float Soft = 6;

    /// <summary>
    /// One ordinary, one very wide and one upright window.
    /// </summary>
    static readonly (int Width, int Height)[] windows = [(1280, 800), (2560, 1080), (800, 1280)];

    [Fact]
    public void Nothing_lies_over_another_thing_around_the_pile()
    {
        var found = new SortedSet<string>();
        var looked = 0;
        foreach (
            var preview in AllPreviews.List.Where(static one =>
                !one.Name.StartsWith("builder", StringComparison.Ordinal)
            )
        )
            if (preview.Play is { } play)
            {
                // A preview with a Play function needs a running game to play in; the others are
                // opened on a bare host. Either is disposed of before the next preview, and Look
                // must run before that because it reads the shared contexts.
                using var played = new PlayedGame(PlayedGame.At(preview.Level - 1));
                play(played.Player);
                played.Player.Wait(preview.Seconds);
                looked += Look(preview.Name, played.Game.Host, found);
            }
            else
            {
                using var host = GameHost.Start();
                preview.Open(host);
                host.Run(preview.Seconds);
                looked += Look(preview.Name, host, found);
            }
        Assert.True(found.Count == 0, string.Join("\n", found));
        // Guards against a test that passes because nothing was looked at. Each preview that
        // counts adds three windows, so at least 34 of them must show the main screen.
        Assert.InRange(looked, 100, int.MaxValue);
    }

    /// <returns>How many windows there was something to look at in.</returns>
    static int Look(string preview, Host host, SortedSet<string> found)
    {
        var game = Contexts.sharedInstance.game;
        // An open modal covers the main screen by design, and without a GameUiView there is
        // nothing to judge; such previews count as 0.
        if (
            game.GetGroup(GameMatcher.ModalCategory).Count > 0
            || !game.GetGroup(GameMatcher.View).Any(static one => one.view.Value is GameUiView)
        )
            return 0;
        foreach (var (width, height) in windows)
        {
            // The layout gets a second to settle in the new size before places are read.
            host.Screen.Resize(width, height);
            host.Run(1);
            var things = new List<Element>();
            foreach (var root in host.Interface.Roots)
                Collect(root, things);
            for (var i = 0; i < things.Count; i++)
            {
                var place = PlaceOf(things[i]);
                if (!Holds(host.Screen.Area, place))
                    found.Add($"{preview} {width}x{height}: {Name(things[i])} leaves the window");
                // Only later things are compared, so each pair comes up once: of three things, 0
                // with 1 and 2, then 1 with 2.
                foreach (var other in things.Skip(i + 1))
                    if (Overlap(place, PlaceOf(other)))
                        found.Add(
                            $"{preview} {width}x{height}: {Name(things[i])} and {Name(other)}"
                        );
            }
        }
        return windows.Length;
    }

    /// <summary>What stands there as one thing, with all that is on it.</summary>
    static void Collect(Element element, List<Element> things)
    {
        // A lesson lies over what it explains.
        var isLesson = element is SpeechBubble or TappingFinger or TargetSpot;
        // Returning here leaves out all children too, so nothing inside a hidden or nearly
        // invisible element is reported.
        if (!element.Active || element.Alpha < 0.1f || isLesson)
            return;
        var isThing =
            element
            is UiButtonBase
                or Panel
                or Plate
                or Chip
                or RankBar
                or Bar
                or ProgressRing
                or Label { Text.Length: > 0 };
        // The walk stops at a thing, otherwise a button's own label would be found lying over the
        // button. Anything else, an empty label included, is only passed through to its children.
        if (isThing)
            things.Add(element);
        else
            foreach (var child in element.Children.OfType<Element>())
                Collect(child, things);
    }

    /// <summary>A text seldom fills the room that it was given.</summary>
    static Rect PlaceOf(Element thing)
    {
        var place = thing.ScreenRect;
        // A text that needs all its room or more keeps the rectangle of its room.
        if (thing is not Label label || label.FullWidth >= place.Width)
            return place;
        // With a room of 300 and a text of 100, 200 are free: the text starts at 0 when aligned
        // left, at 200 when right and at 100 otherwise. The height isn't narrowed.
        var free = place.Width - label.FullWidth;
        var before = label.Align switch
        {
            TextAlign.Left => 0,
            TextAlign.Right => free,
            _ => free / 2,
        };
        return new(place.MinX + before, place.Y, label.FullWidth, place.Height);
    }

    static string Name(Element thing) => $"{thing.GetType().Name} '{thing.Name}'";

    /// <summary>
    /// Both axes must overlap by more than Soft. Spans of 0 to 100 and 95 to 200 share 5 and pass;
    /// if the second began at 90 they would share 10 and count.
    /// </summary>
    static bool Overlap(Rect one, Rect other) =>
        one.MinX < other.MaxX - Soft
        && other.MinX < one.MaxX - Soft
        && one.MinY < other.MaxY - Soft
        && other.MinY < one.MaxY - Soft;

    /// <summary>
    /// A place may reach out by less than Soft on each side: with the window's edge at 0, -5 is
    /// still held and -6 isn't.
    /// </summary>
    static bool Holds(Rect window, Rect place) =>
        place.MinX > window.MinX - Soft
        && place.MaxX < window.MaxX + Soft
        && place.MinY > window.MinY - Soft
        && place.MaxY < window.MaxY + Soft;
}
