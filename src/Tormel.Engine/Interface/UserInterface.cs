using SkiaSharp;
using Tormel.Engine.Assets;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Interface.Pictures;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface;

/// <summary>All that is drawn over the scene, and who gets the pointer and the keys.</summary>
public sealed class UserInterface
{
    readonly SceneTree scene;
    readonly List<InterfaceRoot> roots = [];
    readonly InterfacePainter painter;

    internal Screen Screen { get; }

    public IReadOnlyList<InterfaceRoot> Roots => roots;

    /// <summary>Something looks different since the last drawing. When the scene stands still too, skip the frame.</summary>
    public bool HasChanged { get; private set; } = true;

    public SpriteBook Sprites { get; }

    public UserInterface(Screen screen, SceneTree scene, Content content)
    {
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

    internal void Changed() => HasChanged = true;

    internal void Remove(InterfaceRoot root)
    {
        roots.Remove(root);
        Changed();
    }

    void ScreenResized()
    {
        foreach (var root in roots)
            root.ScreenResized();
        Changed();
    }
}
