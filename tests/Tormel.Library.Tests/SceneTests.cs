/*
 * Checks the scene side of the library: element edges, scrolling, nodes, tweens, splines,
 * singletons, assets, addressed images and named values. The tests put objects into the scene of a
 * game host, advance it by steps or seconds where something has to move or be laid out, and
 * compare the result with numbers worked out by hand. Messages that a failure should leave are
 * looked up in game.Lines, while game.Errors has to stay empty until the end of each test.
 */
using System.Numerics;
using Tormel.Engine.Assets;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Layouts;
using Tormel.Engine.Interface.Pictures;
using Tormel.Engine.Interface.Scrolling;
using Tormel.Engine.Maths;
using Tormel.Engine.Motion;
using Tormel.Engine.Scene;
using Tormel.Library.Annotations;
using Tormel.Library.Interface;
using Tormel.Library.Loading;
using Tormel.Library.Motion;
using Tormel.Library.Scene;
using Xunit;
using BezierSpline = Tormel.Library.Scene.BezierSpline;

namespace Tormel.Library.Tests;

public sealed class SceneTests : IDisposable
{
    readonly LibraryGame game = new();

    public void Dispose()
    {
        // The game ends first, so that errors raised while it closes are counted by the next line
        // too.
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void EdgesOfAnElement()
    {
        var parent = new Element { SizeDelta = new(1000, 800) };
        game.Host.Scene.Add(parent);
        // The pivot is off the middle on both axes, so edges that only come out right for a
        // centred element would show.
        var element = new Element("", parent) { Pivot = new(0.2f, 0.7f) };
        element.Fill();
        element.SetLeft(5);
        element.SetRight(5);

        Assert.Equal((15, 15), (element.AddLeft(10), element.AddRight(10)));
        Assert.Equal((0, 0), (element.GetTop(), element.GetBottom()));
        element.AddRectOffsets(new(1, 2, 3, 4));
        Assert.Equal(
            (16, 17, 3, 4),
            (element.GetLeft(), element.GetRight(), element.GetTop(), element.GetBottom())
        );
        // The left and right offsets, 16 + 17, take 33 from the width; the top and bottom ones, 3
        // + 4, take 7 from the height.
        Assert.Equal(new Vector2(1000 - 33, 800 - 7), element.Size);
        element.RemoveRectOffsets(new(1, 2, 3, 4));
        Assert.Equal(
            (15, 15, 0, 0),
            (element.GetLeft(), element.GetRight(), element.GetTop(), element.GetBottom())
        );
    }

    [Fact]
    public void PlacesInAList()
    {
        var rows = Enumerable
            .Range(0, 10)
            .Select(_ => new Element { SizeDelta = new(100, 100) })
            .ToArray();
        var column = new Column();
        foreach (var row in rows)
            row.SetParent(column, keepWorld: false);
        var scroll = new ScrollView(column) { SizeDelta = new(100, 400) };
        game.Host.Scene.Add(scroll);
        game.Host.Step();

        // The column is given no size of its own: ten rows of 100 make 1000, and the view covers
        // 400 of them.
        Assert.Equal(600, scroll.GetScrollableHeight());
        Assert.Equal(1, scroll.GetElementNormalizedVerticalPosition(rows[0]));
        // The ends are clamped. The last row's middle is 50 above the end, and 50 - 200 is below
        // zero; the first row's 950 - 200 = 750 would be more than the 600 there are.
        Assert.Equal(0, scroll.GetElementNormalizedVerticalPosition(rows[9]));
        // Its middle lies 550 above the end; the view reaches 200 below it.
        Assert.Equal(350 / 600f, scroll.GetElementNormalizedVerticalPosition(rows[4]), 3);
    }

    [Fact]
    public void NodesComeAndGo()
    {
        var parent = new Node("parent");
        game.Host.Scene.Add(parent);
        var child = new Node("child", parent) { LocalPosition = new(2, 0, 0) };
        child.ScaleFromOrigin(Vector3.Zero, new(2));
        Assert.Equal(new Vector3(4, 0, 0), child.LocalPosition);

        child.Add(new BoxCollider { Size = new(1, 9, 3) });
        // The rectangle lies in the X and Z plane. The box, doubled by the scale, is 2 wide and 6
        // deep around X = 4, so it begins at 3 and -3; its height plays no part.
        Assert.Equal(new Rect(3, -3, 2, 6), parent.GetBounds());
        Assert.Same(child.GetOrAddComponent<BoxCollider>(), child.GetOrAddComponent<BoxCollider>());
        parent.SetLayerRecursive(3);
        Assert.Equal(3, child.Layer);
        // A shift of an int uses the low five bits of the count, so layer 33 lands on the bit of
        // layer 1, which is the mask 2. Layer 31 is the sign bit, and even a mask with all bits
        // set is expected not to contain it.
        Assert.Equal(
            (true, false, true),
            ((-1).ContainsLayer(30), (-1).ContainsLayer(31), 2.ContainsLayer(33))
        );

        parent.DestroyChildren();
        Assert.Empty(parent.Children);
        // Null() turns a destroyed node into a real null, which the ?. operator needs, as it only
        // looks at the reference.
        Assert.Null(child.Null()?.Name);
        // The node is already destroyed; a second time must pass without an exception.
        child.DestroyObject();
    }

    [Fact]
    public void TweensTakeTheirPauses()
    {
        var node = new Node();
        game.Host.Scene.Add(node);
        var there = new Vector3TweenConfiguration { Value = new(2), Duration = 0.2f };
        var timeline = Timeline
            .In(game.Host.Scope)
            .Then(
                node.DOScale(
                    new Vector3StartEndTweenConfiguration(
                        there,
                        0.3f,
                        there with
                        {
                            Value = Vector3.One,
                        }
                    )
                )
            );

        // 0.2 to grow, 0.3 of pause and 0.2 to shrink; the way back takes its duration from the
        // record it is copied from.
        Assert.Equal(0.7f, timeline.Duration, 3);
        // 0.35 falls into the pause between 0.2 and 0.5, so the scale rests at 2. The timeline
        // runs without a call to play it.
        game.Host.Run(0.35);
        Assert.Equal(2, node.LocalScale.X, 3);
        game.Host.Run(0.4);
        Assert.Equal(1, node.LocalScale.X, 3);

        using var cancelling = new CancellationTokenSource();
        var moving = Timeline.In(game.Host.Scope).Then(Tweens.LocalMove(node, new(10, 0, 0), 1));
        var playing = moving.PlayAsync(cancelling.Token);
        game.Host.Run(0.5);
        cancelling.Cancel();
        // The move lasts 1 second and was cancelled half way. Had it gone on, X would be 10 by
        // now, outside the range below, and the task has to end as completed, not as cancelled.
        game.Host.Run(1);
        Assert.True(playing.IsCompletedSuccessfully);
        Assert.InRange(node.LocalPosition.X, 1, 9.9f);
    }

    [Fact]
    public void GrowingFromNothingStaysInPlace()
    {
        // From a scale of zero there is no ratio of new to old scale to move the position by, as
        // that would divide by zero; the node has to stay at X = 3.
        var node = new Node { LocalScale = Vector3.Zero, LocalPosition = new(3, 0, 0) };
        game.Host.Scene.Add(node);
        Timeline.In(game.Host.Scope).Then(node.DOScaleFromPosition(Vector3.Zero, 1, 0.5f));
        game.Host.Run(1);
        Assert.Equal((Vector3.One, new Vector3(3, 0, 0)), (node.LocalScale, node.LocalPosition));
    }

    [Fact]
    public void ACurveSwingsOutToTheSideOfItsReference()
    {
        var (first, second) = RectTransformTweenExtensions.CalculateAnticipationBezierControlPoints(
            Vector2.Zero,
            new(10, 0),
            new(0, -1),
            2,
            0,
            3,
            1
        );
        // The first point lies 2 away from the start on the side of the reference, which is
        // negative Y; the second lies 3 before the end, 10 - 3 = 7.
        Assert.Equal((new Vector2(0, -2), new Vector2(7, 0)), (first, second));
    }

    [Fact]
    public void ASplineGrowsShrinksAndIsMeasured()
    {
        var node = new Node { LocalPosition = new(0, 5, 0) };
        game.Host.Scene.Add(node);
        var spline = node.Add(new BezierSpline());
        spline.AddCurve();
        // Curves share their joints, so two of them have the points 0 to 6, given in the node's
        // own space.
        Assert.Equal(new Vector3(6, 0, 0), spline.GetControlPoint(6));
        // Half way is the joint of both curves, at X = 3; the node's height of 5 is added for the
        // global point.
        Assert.Equal(new Vector3(3, 5, 0), spline.GetGlobalPoint(0.5f));
        var both = spline.CalculateSplineLength(10);
        spline.RemoveCurve();
        Assert.Equal(both / 2, spline.SplineLength, 3);

        spline.CalculateVertexPath();
        // One entry for each whole step of 0.1 and one for the start: a length of 0.25 would give
        // 2 + 1 = 3.
        Assert.Equal((int)(spline.SplineLength / 0.1f) + 1, spline.QuantizedDistances.Count);
        Assert.Equal(0.1f, spline.QuantizedDistances[1], 2);
    }

    /// <summary>
    /// Counts its initializations, so that the test can tell that reading Instance sets it up once.
    /// </summary>
    sealed class Lamp : SingletonBehaviour<Lamp>
    {
        public int Starts { get; private set; }

        protected override void InitializeSingleton()
        {
            base.InitializeSingleton();
            Starts++;
        }
    }

    [Fact]
    public void ASceneHasOneOfThem()
    {
        var lamp = Lamp.Instance;
        Assert.Equal(("Lamp", 1), (lamp.Node.Name, lamp.Starts));
        var second = new Node("second");
        game.Host.Scene.Add(second);
        // With one Lamp alive, another is taken off its node again and the log names that node.
        second.Add<Lamp>();
        Assert.Empty(second.Behaviours);
        Assert.Contains(game.Lines, line => line.Contains("second"));
        Assert.Same(lamp, Lamp.Instance);

        lamp.Node.Destroy();
        Assert.NotSame(lamp, Lamp.Instance);
    }

    [Fact]
    public void AssetsAreKeptByCategory()
    {
        Engine.Assets.Assets.Add("box", () => new Node());
        AssetReference first = new("box"),
            second = new("box"),
            missing = new("gone");
        var loaded = new List<AssetReference>();
        var released = new List<AssetReference>();
        AssetsLoaderService.OnAssetLoaded = loaded.Add;
        AssetsLoaderService.OnAssetUnloaded = released.Add;

        var box = AssetsLoaderService.LoadAsset<Node>(first);
        Assert.Same(box, AssetsLoaderService.LoadAsset<Node>(first));
        AssetsLoaderService.LoadAsset<Node>(second, AssetCategory.LevelContent);
        // Three loads but two reports: the repeated load of the first reference came from the
        // cache, while the second reference counts for itself although both name "box".
        Assert.Equal(2, loaded.Count);
        AssetsLoaderService.LoadAssetAsync<Node>(missing, Assert.Null);
        Assert.Contains("Invalid addressed reference: gone", game.Lines);
        Assert.Same(box, AssetsLoaderService.TryLoadAsset(missing, box));

        AssetsLoaderService.ReleaseAssetsCategory(AssetCategory.LevelContent);
        // A category that nothing was loaded into is passed over without an error.
        AssetsLoaderService.ReleaseAssetsCategory("never");
        Assert.Same(second, Assert.Single(released));
        AssetsLoaderService.ReleaseAll();
        // Only the first reference was left to release; the second must not be reported again.
        Assert.Equal(2, released.Count);
        Assert.NotSame(box, AssetsLoaderService.LoadAsset<Node>(first));
    }

    [Fact]
    public void AnImageWithoutAPictureIsToldInTheLog()
    {
        var node = new Element();
        game.Host.Scene.Add(node);
        var image = node.Add(
            new AddressedImage
            {
                Image = new Picture("", node),
                LoaderImage = new Element("", node),
            }
        );
        // The reference leads nowhere, so the fallback is shown and the loader hidden. Without a
        // fallback, as further down, a line in the log is all that tells of it.
        image.Load(new("gone"), "coin");
        Assert.Equal(
            ("coin", true, false),
            (image.Image!.Sprite, image.Image.Active, image.LoaderImage!.Active)
        );
        image.Load(new("gone"));
        Assert.Contains("Couldn't load sprite, no fallback available", game.Lines);
    }

    sealed class Fruit(string name) : Enumeration(name);

    sealed class Tool(string name) : Enumeration(name);

    [Fact]
    public void NamedValuesAndLayers()
    {
        // Compared as objects, equal names of different types are not equal; Equals called on the
        // typed values takes them as equal.
        object apple = new Fruit("apple");
        Assert.Equal(apple, new Fruit("apple"));
        Assert.NotEqual(apple, new Tool("apple"));
        Assert.True(new Fruit("apple").Equals(new Tool("apple")));
        Assert.Empty(new SelectImplementationAttribute(true, false, null).IgnoreTypes);

        var layer = new SingleLayer { LayerIndex = 31 };
        // An index of 32 leaves the layer at 31, whose mask is the sign bit alone, int.MinValue.
        layer.LayerIndex = 32;
        Assert.Equal(int.MinValue, layer.Mask);
    }
}
