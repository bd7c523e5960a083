using SkiaSharp;

namespace Tormel.Game.Builder.Worlds;

/// <summary>The islands of a world in its sky, and the way that leads up from one to the next.</summary>
sealed class WorldMap : Element
{
    const float Wide = 1016;
    const float Step = 444;
    const float Foot = 224;
    const float Head = 336;

    readonly WorldData world;
    readonly BoardStation[] stations;
    readonly Badge pointer;
    readonly MapLine way;

    /// <param name="discovered">The board that has just opened, if the player comes for it.</param>
    public WorldMap(
        Contexts contexts,
        WorldData world,
        int current,
        int? discovered,
        Action<int> choose
    )
        : base("world map")
    {
        this.world = world;
        var boards = world.Sequence;
        Height = (boards.Count - 1) * Step + Foot + Head;
        way = new MapLine([.. boards.Select(static (_, i) => PlaceOf(i) - new Vector2(0, 30))])
        {
            // The sky of the map is as bright by night.
            Ahead = static (_, _) => Color.White.WithAlpha(0.6f),
        };
        this.Put(way);
        stations = new BoardStation[boards.Count];
        // What is further up is further away.
        for (var i = boards.Count - 1; i >= 0; i--)
        {
            var index = i;
            stations[i] = new(contexts, boards[i], i == discovered, () => choose(index));
            var place = PlaceOf(i);
            this.Put(stations[i].At(Vector2.Zero, place.X, place.Y));
        }
        var start = discovered > 0 ? current - 1 : current;
        way.Walked = start + 1;
        pointer = new Badge(Localization.KeyBuilderWorldHere, 64) { Tone = Tones.Violet };
        var seat = PointerPlace(start);
        this.Put(pointer.At(Vector2.Zero, seat.X, seat.Y));
        pointer.Add(new Swaying());
        if (discovered != null && boards[current].GetProgress() == 0)
            stations[current].Welcome(() => WalkTo(current));
        else if (start != current)
            WalkTo(current);
    }

    /// <summary>From the lower left corner. The first island is in the middle, the others swing to the sides.</summary>
    static Vector2 PlaceOf(int index) =>
        new(
            Wide
                * (
                    index == 0 ? 0.5f
                    : index % 2 == 1 ? 0.7f
                    : 0.3f
                ),
            Foot + index * Step
        );

    /// <summary>Over the wonder, a little aside from the next island, as far as the map reaches.</summary>
    Vector2 PointerPlace(int index)
    {
        var place = PlaceOf(index) + new Vector2(index % 2 == 0 ? -100 : 100, 290);
        var edge = pointer.Needs().X / 2 + 24;
        return place with { X = Math.Clamp(place.X, edge, Math.Max(edge, Wide - edge)) };
    }

    void WalkTo(int index)
    {
        if (!IsAlive)
            return;
        var seat = PointerPlace(index);
        var from = way.Walked;
        var timeline = Timeline.In(Host.Current.Scope);
        timeline.Unscaled = true;
        timeline.Then(Tweens.Offset(pointer, new(seat, 0), 0.8f).By(Ease.InOutSine));
        timeline.With(
            Tweens.Float(from, index + 1, 0.8f, now => way.Walked = now).By(Ease.InOutSine)
        );
    }

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        canvas.FillBox(box, 52, world.WorldTopColor, world.WorldBottomColor);
        // Some flat clouds, the same at every visit.
        for (var i = 0; i * 330 < Size.Y - 200; i++)
        {
            var x = i % 2 == 0 ? 130 + i * 37 % 120 : 700 - i * 53 % 90;
            var y = 150 + i * 330;
            var white = Color.White.WithAlpha(0.2f);
            canvas.FillBox(Shapes.Box(x, y, 260, 64), 32, white);
            canvas.FillBox(Shapes.Box(x + 60, y - 40, 130, 80), 40, white);
        }
    }

    sealed class Swaying : Behaviour
    {
        const float Degrees = 2.5f;

        protected override void OnUpdate() =>
            Node.LocalRotation = Rotations.FromEuler(
                0,
                0,
                Degrees * MathF.Sin((float)Host.Current.Clock.UnscaledTime * 5)
            );
    }
}
