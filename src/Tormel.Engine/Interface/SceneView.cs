using System.Numerics;
using SkiaSharp;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface;

/// <summary>
/// Models that move inside a screen or panel: a window into a little scene of its own, which stands still while nobody can see
/// it. The camera sees the element's height.
/// </summary>
public sealed class SceneView : Element
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.None);

    readonly Screen screen = Host.Current.Screen;
    SKImage? picture;

    public SceneTree Scene { get; } = new(Host.Current.Settings.OnError);
    public SceneCamera Camera { get; }

    /// <summary>
    /// For a view that is as large as the column: one sees past its edges, up to those of the window, and the sky behind the
    /// models.
    /// </summary>
    public bool FillsWindow { get; init; }

    /// <summary>What its light and shadows are made for; what stands further away throws no shadow.</summary>
    public Vector3 Middle { get; set; }
    public float Reach { get; set; } = 3;

    public SceneView(Node? parent = null)
        : base("scene", parent)
    {
        Camera = Scene.Create("camera").Add<SceneCamera>();
        Scene.MainCamera = Camera;
        Add(new Life(this));
    }

    /// <summary>Puts a model into the scene; its node can be moved, turned and scaled.</summary>
    /// <param name="name">A file in `content/models/`.</param>
    public ModelRenderer Put(string name, Vector3 place = default, Node? parent = null)
    {
        var node = parent == null ? Scene.Create(name) : new Node(name, parent);
        node.LocalPosition = place;
        return node.Add(new ModelRenderer { Model = name });
    }

    /// <summary>Looks at a point from a side and from above, as toys are photographed.</summary>
    /// <param name="height">What is seen from the lower to the upper edge, in cells.</param>
    /// <param name="side">Degrees to the side of the models' front.</param>
    /// <param name="opening">Degrees; 0 = without perspective.</param>
    public void LookAt(
        Vector3 middle,
        float height,
        float side = -45,
        float above = 34,
        float opening = 0
    )
    {
        (side, above) = (float.DegreesToRadians(side), float.DegreesToRadians(above));
        var towardsCamera = new Vector3(
            MathF.Sin(side) * MathF.Cos(above),
            MathF.Sin(above),
            -MathF.Cos(side) * MathF.Cos(above)
        );
        var distance =
            opening == 0
                ? 12 + height * 2
                : height / 2 / MathF.Tan(float.DegreesToRadians(opening) / 2);
        Camera.IsOrthographic = opening == 0;
        Camera.OrthographicSize = height / 2;
        Camera.FieldOfView = opening;
        Camera.Node.LocalPosition = middle + towardsCamera * distance;
        Camera.Node.LocalRotation = Rotations.Look(-towardsCamera);
        (Middle, Reach) = (middle, height * 0.75f);
    }

    /// <summary>Where a point of the scene is seen, from the element's lower left corner.</summary>
    public Vector2 PlaceOf(Vector3 point)
    {
        var seen = Camera.WorldToScreen(point);
        var column = new Vector2(Screen.ColumnWidth, Screen.ColumnHeight);
        return (new Vector2(seen.X, seen.Y) - column / 2) * (Size.Y / column.Y) + Size / 2;
    }

    /// <summary>What its picture shows, in the pixels that its camera counts in.</summary>
    public Vector2 Seen =>
        FillsWindow
            ? screen.Area.Size
            : new(Screen.ColumnHeight * Size.X / Math.Max(1, Size.Y), Screen.ColumnHeight);

    /// <summary>Size at which the window shows its picture, in real pixels.</summary>
    public Vector2 Pixels => FillsWindow ? screen.WindowSize : Size * screen.Scale;

    /// <summary>For whoever draws the scene: the new picture, or the old one with something else on it.</summary>
    public void Show(SKImage image)
    {
        picture = image;
        Redraw();
    }

    protected override float Bleed =>
        FillsWindow ? Math.Max(-screen.Area.MinX, -screen.Area.MinY) + 24 : 0;

    protected override void Draw(SKCanvas canvas)
    {
        if (picture == null)
            return;
        var area = FillsWindow ? screen.Area : new(0, 0, Size.X, Size.Y);
        canvas.DrawImage(
            picture,
            Shapes.Box(area.MinX, Size.Y - area.MaxY, area.Width, area.Height),
            smooth
        );
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        picture = null;
        foreach (var root in Scene.Roots.ToArray())
            root.Destroy();
    }

    /// <summary>Lets time pass in the scene while the view is there.</summary>
    sealed class Life(SceneView view) : Behaviour
    {
        readonly UserInterface ui = Host.Current.Interface;

        protected override void OnEnable() => ui.SceneViewList.Add(view);

        protected override void OnDisable() => ui.SceneViewList.Remove(view);

        protected override void OnUpdate() => view.Scene.Update();

        protected override void OnLateUpdate() => view.Scene.LateUpdate();
    }
}
