using System.Numerics;
using SkiaSharp;
using Tormel.Engine.Assets;
using Tormel.Engine.Input;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Interface.Pictures;
using Tormel.Engine.Interface.Pointing;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface;

/// <summary>All that is drawn over the scene, and who gets the pointer and the keys.</summary>
public sealed class UserInterface
{
    readonly SceneTree scene;
    readonly List<InterfaceRoot> roots = [];
    readonly InterfacePainter painter;
    readonly PointerRouter router;
    bool mayBeUnsettled;

    internal Screen Screen { get; }
    internal string Sky => scene.Sky;

    public IReadOnlyList<InterfaceRoot> Roots => roots;

    /// <summary>Something looks different since the last drawing. When the scene stands still too, skip the frame.</summary>
    public bool HasChanged { get; private set; } = true;

    /// <summary>The scene is out of sight behind a backdrop, so its last picture will do for <see cref="Draw"/>.</summary>
    public bool HidesScene => painter.HidesScene;

    /// <summary>A backdrop has taken the place of the element, so that needn't be drawn.</summary>
    public bool Hides(Element element) => painter.Hides(element);

    /// <summary>The little scenes that stand in the interface now.</summary>
    public IReadOnlyList<SceneView> SceneViews => SceneViewList;
    internal List<SceneView> SceneViewList { get; } = [];

    public SpriteBook Sprites { get; }

    /// <summary>Colours from top to bottom of what stands in for the scene where nobody draws one.</summary>
    public (Color Top, Color Bottom) SkyWithoutScene { get; set; } =
        (Color.Hex(0x4C8DF6), Color.Hex(0xFFD9CF));

    /// <summary>Blocks and other things in the scene don't react to a press while this is true.</summary>
    public bool IsPointerOver => router.IsOver;
    public Focus Focus { get; }

    internal UserInterface(
        Screen screen,
        SceneTree scene,
        Content content,
        Pointer pointer,
        Keyboard keyboard
    )
    {
        router = new(this, pointer, keyboard);
        Focus = new(this, keyboard);
        Sprites = new(content);
        Screen = screen;
        this.scene = scene;
        painter = new(this);
        screen.Resized += ScreenResized;
    }

    public InterfaceRoot AddRoot(string name, int order, RootArea area = RootArea.Column)
    {
        var root = new InterfaceRoot(this, name, order, area);
        var place = roots.FindIndex(other => other.Order > order);
        roots.Insert(place < 0 ? roots.Count : place, root);
        scene.Add(root);
        return root;
    }

    /// <summary>
    /// Draws the scene's picture over the whole canvas and the interface on top. Without a picture a sky stands in.
    /// </summary>
    public void Draw(SKCanvas canvas, SKImage? scenePicture)
    {
        painter.Draw(canvas, scenePicture);
        HasChanged = false;
    }

    /// <summary>The top-most element that takes a press at a screen point.</summary>
    public Element? Find(Vector2 screenPoint)
    {
        for (var i = roots.Count - 1; i >= 0; i--)
            if (roots[i].Find(screenPoint with { Y = -screenPoint.Y }) is { } found)
                return found;
        return null;
    }

    /// <summary>Calls something for each element of a kind, shown or not.</summary>
    public void ForAll<T>(Action<T> action)
        where T : Element
    {
        var found = new List<T>();
        foreach (var root in roots)
            root.CollectInChildren(found, includeInactive: true);
        foreach (var element in found)
            action(element);
    }

    internal void Step(Action<Exception> onError)
    {
        try
        {
            router.Step();
            Focus.Step();
        }
        catch (Exception error)
        {
            onError(error);
        }
    }

    internal void Changed() => HasChanged = mayBeUnsettled = true;

    internal void Settle(Action<Exception> onError)
    {
        if (!mayBeUnsettled)
            return;
        mayBeUnsettled = false;
        try
        {
            for (var i = 0; i < roots.Count; i++)
                roots[i].SettleAll();
        }
        catch (Exception error)
        {
            onError(error);
        }
    }

    internal void Remove(InterfaceRoot root)
    {
        roots.Remove(root);
        Changed();
    }

    void ScreenResized()
    {
        foreach (var root in roots)
            root.ScreenResized();
        // They were drawn as sharp as the window was large.
        ForAll<Picture>(static picture => picture.Redraw());
        Changed();
    }
}
