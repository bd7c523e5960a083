using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

namespace Tormel.Scenes.Previews;

/// <summary>Piles as the renderer shows them: sizes, shapes, finishes, and blocks on their way.</summary>
static class PileScenes
{
    static readonly string[] shapes =
    [
        "block",
        "block-cut",
        "block-pillow",
        "block-barrel",
        "block-pixel",
        "block-crate",
        "block-ball",
        "block-nut",
        "block-rocket",
    ];

    [Shown]
    public static IEnumerable<Preview> List =>
        [
            new("pile/60 blocks", host => _ = new SamplePile(host.Scene, 60), 0.1),
            new("pile/1000 blocks", host => _ = new SamplePile(host.Scene, 1000), 0.1),
            new("pile/shapes", ShowShapes, 0.1),
            new("pile/finishes", ShowFinishes, 0.1),
        ];

    static void ShowShapes(Host host)
    {
        var pile = new SamplePile(host.Scene, 0);
        for (var i = 0; i < shapes.Length; i++)
            pile.AddCluster(Place(i, shapes.Length), shapes[i], Finish.Vinyl);
        pile.StandBack(27);
    }

    static void ShowFinishes(Host host)
    {
        var pile = new SamplePile(host.Scene, 0);
        var finishes = Enum.GetValues<Finish>();
        for (var i = 0; i < finishes.Length; i++)
            pile.AddCluster(Place(i, finishes.Length), "block", finishes[i]);
        pile.StandBack(27);
    }

    // In two rows across the view.
    static Vector3Int Place(int index, int count)
    {
        var columns = (count + 1) / 2;
        var column = index % columns * 2 - columns + 1;
        return new(column * 2, index < columns ? 1 : -3, column + column / 2);
    }
}
