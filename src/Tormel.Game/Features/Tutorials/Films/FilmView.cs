using SkiaSharp;
using Tormel.Game.Base.Ui.Fingers;
using Tormel.Game.Blocks.Looks;

namespace Tormel.Game.Features.Tutorials.Films;

/// <summary>Shows where a film is now: blocks that come, leave, bump and burst, and the hand that taps them.</summary>
public sealed class FilmView : Element
{
    const float LeaveSeconds = 0.45f;
    const float BumpSeconds = 0.27f;
    const float BurstSeconds = 0.25f;
    const float ComeSeconds = 0.25f;
    const float WayOut = 5;
    const float GlideSeconds = 0.45f;

    readonly VideoPlayer player;
    readonly TappingFinger finger = new();
    readonly (float Time, Vector3 On)[] taps;
    float shownAt = -1;

    /// <summary>Pixels of a cell, and what lies in the middle.</summary>
    readonly (float Scale, Vector2 Middle) frame;

    public FilmView(VideoPlayer player, float width = 720, float height = 460)
        : base("film")
    {
        this.player = player;
        SizeDelta = new(width, height);
        (Clips, ClipRadius) = (true, 48);
        FilmPainter.Prepare(player.Film);
        taps =
        [
            .. player
                .Film.Blocks.Where(static block => !block.IsPushed)
                .SelectMany(static block =>
                    new[] { (block.Leaves, (Vector3)block.At), (block.Bumps, (Vector3)block.At) }
                )
                .Where(static tap => tap.Item1 > 0)
                .OrderBy(static tap => tap.Item1),
        ];
        frame = Fit(player.Film.Blocks, new(width, height));
        this.Put(finger.At(new(0.5f)));
        finger.LocalScale = new(0.7f, 0.7f, 1);
        Add(new Follow(this));
        Host.Current.Interface.Sprites.Changed += PictureChanged;
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        Host.Current.Interface.Sprites.Changed -= PictureChanged;
    }

    void PictureChanged(string name) => Redraw();

    static (float, Vector2) Fit(FilmBlock[] blocks, Vector2 room)
    {
        var points = blocks.Select(static block => PaperView.Project(block.At)).ToArray();
        var low = points.Aggregate(Vector2.Min) - Vector2.One;
        var high = points.Aggregate(Vector2.Max) + Vector2.One;
        var size = high - low;
        return (Math.Min(140, Math.Min(room.X / size.X, room.Y / size.Y)), (low + high) / 2);
    }

    protected override void Draw(SKCanvas canvas)
    {
        var time = player.Time;
        // It begins and ends in an empty picture, so that nothing jumps when it starts again.
        var curtain = Share(Math.Min(time, player.Film.Seconds - time), ComeSeconds);
        canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), 0, Tones.Well.Now());
        canvas.Translate(Size.X / 2, Size.Y / 2);
        canvas.Scale(frame.Scale);
        canvas.Translate(-frame.Middle.X, -frame.Middle.Y);
        foreach (
            var (block, at) in player
                .Film.Blocks.Select(block => (block, At: PlaceOf(block, time)))
                .OrderBy(static pair => PaperView.Nearness(pair.At))
        )
        {
            var (size, alpha) = StateOf(block, time);
            if (alpha * curtain > 0)
                FilmPainter.Draw(canvas, at, block, size, alpha * curtain);
        }
    }

    static Vector3 PlaceOf(FilmBlock block, float time)
    {
        var way = (Vector3)block.Way;
        if (block.Leaves > 0 && time > block.Leaves)
            return block.At + way * WayOut * Ease.InQuad((time - block.Leaves) / LeaveSeconds);
        var bump = (time - block.Bumps) / BumpSeconds;
        return block.Bumps > 0 && bump is > 0 and < 1
            ? block.At + way * 0.12f * MathF.Sin(bump * MathF.PI)
            : block.At;
    }

    static (float Size, float Alpha) StateOf(FilmBlock block, float time)
    {
        var come = block.Comes > 0 ? Share(time - block.Comes, ComeSeconds) : 1;
        if (block.Leaves > 0)
            return (
                1,
                come * (1 - Share(time - block.Leaves - LeaveSeconds / 2, LeaveSeconds / 2))
            );
        if (block.Bursts == 0)
            return (0.6f + 0.4f * come, come);
        var burst = Share(time - block.Bursts, BurstSeconds);
        return (1 + 0.4f * burst, come * (1 - burst));
    }

    static float Share(float seconds, float of) => Math.Clamp(seconds / of, 0, 1);

    void ShowNow()
    {
        if (shownAt == player.Time)
            return;
        var before = shownAt;
        shownAt = player.Time;
        MoveFinger(before);
        Redraw();
    }

    /// <summary>It glides from one block to the next and presses when that one moves.</summary>
    void MoveFinger(float before)
    {
        var time = player.Time;
        var next = Array.FindIndex(taps, tap => tap.Time + 0.15f > time);
        if (next < 0)
        {
            finger.Alpha -= 0.06f;
            finger.Lift();
            return;
        }
        var (at, on) = taps[next];
        var from = next > 0 ? taps[next - 1].On : on;
        var share = Ease.InOutSine(Share(time - at + GlideSeconds + 0.1f, GlideSeconds));
        var place = PaperView.Project(Vector3.Lerp(from, on, share)) - frame.Middle;
        finger.AnchoredPosition = new Vector2(place.X, -place.Y) * frame.Scale;
        finger.Alpha = next > 0 ? 1 : Share(time - at + GlideSeconds + 0.1f, 0.2f);
        if (time < at)
            finger.Lift();
        else if (before < at)
            finger.Press();
    }

    sealed class Follow(FilmView view) : Behaviour
    {
        protected override void OnLateUpdate() => view.ShowNow();
    }
}
