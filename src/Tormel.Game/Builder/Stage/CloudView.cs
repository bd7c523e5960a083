using SkiaSharp;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;

namespace Tormel.Game.Builder.Stage;

/// <summary>
/// Clouds over a closed part of the board. A press lifts them once the player has reached their level; the next few say what
/// they wait for.
/// </summary>
sealed class CloudView : Element, IAnimatedActivationListener
{
    readonly Contexts contexts;
    readonly IDisposable listening;
    readonly int life;
    readonly Vector2Int size;
    readonly Puffs left;
    readonly Puffs right;
    readonly UiButton open;
    readonly LevelPlate plate;

    public BrisquellEntity Area { get; }

    public bool IsOver => !Area.IsStill(life);

    public CloudView(Contexts contexts, BrisquellEntity area, Scope scope)
        : base("cloud")
    {
        this.contexts = contexts;
        (Area, life) = (area, area.creationIndex);
        var cells = area.lockedArea.Value;
        size = new(cells.Width, cells.Height);
        var isNight = contexts.brisquell.loadedBoard.Value.IsNight;
        (left, right) = (new Puffs(size, isNight, isLeft: true), new(size, isNight, isLeft: false));
        open = Kit.Button(Localization.KeyBuilderCloudOpen, Open, UiButtonStyle.Mint)
            .Sized(240, 100);
        plate = new LevelPlate(area.lockedArea.Level, contexts.brisquell.loadedBoard.UsesXp);
        this.Put(left, right, open, plate);
        Pivot = Vector2.Zero;
        Anchor = Vector2.Zero;
        var cell = BoardCamera.PixelsPerCell(contexts.brisquell);
        SizeDelta = (Vector2)size * cell;
        AnchoredPosition = new Vector2(cells.X - 0.5f, cells.Y - 0.5f) * cell;
        open.Active = plate.Active = false;
        listening = scope.Listen<IAnimatedActivationListener>(this, area);
    }

    void Open() => Area.isActivatedBoardObject = true;

    public void Refresh()
    {
        var canOpen = LockedAreaOpening.CanOpen(contexts, Area);
        Show(open, canOpen);
        Show(plate, !canOpen && Area.isLockedAreaLevelDisplayed);
    }

    static void Show(Element mark, bool isSeen)
    {
        if (mark.Active == isSeen)
            return;
        mark.Active = isSeen;
        if (!isSeen)
            return;
        mark.LocalScale = new(0, 0, 1);
        Timeline.In(Host.Current.Scope).Then(Tweens.Scale(mark, 1, 0.25f).By(Ease.OutBack));
    }

    /// <summary>A press on a cloud that stays closed.</summary>
    public void OnAnimatedActivation(BrisquellEntity entity)
    {
        if (plate.Active)
            Timeline
                .In(Host.Current.Scope)
                .Then(Tweens.PunchScale(plate, new(0.2f, 0.2f, 0), 0.3f));
    }

    /// <summary>The clouds part to both sides, and what lay below is free.</summary>
    public void Part()
    {
        open.Active = plate.Active = false;
        listening.Dispose();
        var timeline = Timeline.In(Host.Current.Scope);
        const float time = 0.9f;
        timeline.With(Tweens.Offset(left, new(-260, 30, 0), time).By(Ease.InOutSine));
        timeline.With(Tweens.Offset(right, new(260, 30, 0), time).By(Ease.InOutSine));
        timeline.With(Tweens.Alpha(this, 0, time).By(Ease.InQuad));
        timeline.OnComplete(Destroy);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        listening.Dispose();
    }

    /// <summary>Half of the cloud.</summary>
    sealed class Puffs : Element
    {
        readonly Vector2Int size;
        readonly bool isNight;
        readonly bool isLeft;

        protected override float Bleed => 300;

        public Puffs(Vector2Int size, bool isNight, bool isLeft)
            : base("puffs")
        {
            (this.size, this.isNight, this.isLeft) = (size, isNight, isLeft);
            Fill();
        }

        protected override void Draw(SKCanvas canvas)
        {
            var picture = CloudPainter.PictureOf(size, isNight);
            var margin = CloudPainter.Margin * Size.X / size.X;
            var area = Shapes.Box(0, 0, Size.X, Size.Y).Inset(-margin);
            var half = isLeft
                ? new SKRect(0, 0, picture.Width / 2f, picture.Height)
                : new SKRect(picture.Width / 2f, 0, picture.Width, picture.Height);
            canvas.DrawImage(
                picture,
                half,
                isLeft ? area with { Right = area.MidX } : area with { Left = area.MidX },
                new SKSamplingOptions(SKFilterMode.Linear),
                Paints.Fill(Color.White)
            );
        }
    }

    /// <summary>"Lv 9" with a lock, or a star and the points of an event.</summary>
    sealed class LevelPlate : Element, IGround
    {
        public Color Ink => Color.White;
        public Color Ink2 => Color.White;

        public LevelPlate(int level, bool usesXp)
            : base("level")
        {
            SizeDelta = new(216, 84);
            var row = Kit.Row(
                Kit.Icon(usesXp ? "lock" : "star", 42, Tones.White),
                Kit.Text(
                    usesXp
                        ? Localization.Current.BuilderCloudLevel($"{level}")
                        : Kit.Grouped(level),
                    new(42, FontWeight.Black, Tones.White)
                )
            );
            row.Spacing = 12;
            this.Put(row.At(new(0.5f)));
        }

        protected override void Draw(SKCanvas canvas) =>
            canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), 42, Color.Hex(0x5A78B8));
    }
}
