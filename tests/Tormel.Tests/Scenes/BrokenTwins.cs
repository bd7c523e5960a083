/*
 * Hangs a child that throws on measure, resize, draw and click into one element of each type on
 * the screen, to show whether the game carries on. Break collects the elements, draws and presses
 * the twins, closes the popups and names those still linked. Tried lasts as long as the instance,
 * so one instance is meant to go from screen to screen, and a screen without new types returns
 * early.
 */
using System.Numerics;
using SkiaSharp;
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Pointing;
using Tormel.Engine.Scene;
using Tormel.Game.Base.Ui.Modals;

namespace Tormel.Tests.Scenes;

/// <summary>Puts a part that does everything wrong into each kind of element, once.</summary>
sealed class BrokenTwins : IDisposable
{
    readonly SKBitmap picture = new(640, 400);
    readonly SKCanvas canvas;

    public BrokenTwins() => canvas = new(picture);

    /// <summary>The kinds that have had theirs.</summary>
    public HashSet<Type> Tried { get; } = [];

    public void Dispose()
    {
        canvas.Dispose();
        picture.Dispose();
    }

    /// <summary>Breaks what is on the screen, draws it, presses it and closes it. Names what stays open.</summary>
    public IEnumerable<string> Break(Host host)
    {
        // The first ToArray ends the walk before any twin is made, because each twin becomes a
        // child in the tree being walked.
        var twins = host
            .Interface.Roots.SelectMany(WithAllInside)
            .ToArray()
            .Where(element => Tried.Add(element.GetType()))
            .Select(static element => new BrokenTwin(element))
            .ToArray();
        if (twins.Length == 0)
            return [];
        host.Step();
        host.Interface.Draw(canvas, null);
        foreach (var twin in twins)
        {
            host.Pointer.Press(twin.ScreenRect.Center);
            host.Step();
            host.Pointer.Release(twin.ScreenRect.Center);
            host.Step();
        }
        var popups = Contexts
            .sharedInstance.game.GetGroup(GameMatcher.View)
            .Select(static entity => entity.view.Value)
            .OfType<ModalStageView>()
            .ToArray();
        foreach (var popup in popups)
            popup.Close();
        host.Run(1);
        // The filter runs when the caller enumerates the result, so IsLinked is read then. The run
        // before it gives the popups time to close.
        return popups.Where(static popup => popup.IsLinked).Select(static popup => popup.Name);
    }

    static IEnumerable<Element> WithAllInside(Element element) =>
        element.Children.OfType<Element>().SelectMany(WithAllInside).Prepend(element);
}

sealed class BrokenTwin : Element, IPointerClick
{
    public BrokenTwin(Node parent)
        : base("twin", parent)
    {
        CatchesPointer = true;
        SizeDelta = new(2);
    }

    protected override Vector2 Measure(float width) => throw new InvalidDataException("measure");

    protected override void Resized() => throw new InvalidDataException("resized");

    protected override void Draw(SKCanvas canvas) => throw new InvalidDataException("draw");

    public void OnPointerClick(PointerEvent pointer) => throw new InvalidDataException("click");
}
