using SkiaSharp;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Panels;

namespace Tormel.Game.Builder.Stage;

/// <summary>
/// Clouds over a closed part of the board. A press lifts them once the player has reached their level; the next few say what
/// they wait for.
/// </summary>
sealed class CloudView : Element, IAnimatedActivationListener
{
    /// <summary>Between these heights of the screen the sign of clouds that can be opened stays.</summary>
    const float Lowest = 330;
    static float Highest => Screen.ColumnHeight - 90 + WindowForm.Spread;

    /// <summary>In a narrow window what the player owns lies over so much of the land below.</summary>
    const float Purse = 140;

    readonly Contexts contexts;
    readonly Group<BrisquellEntity> areas;
    readonly Group<BrisquellEntity> hidden;
    readonly IDisposable listening;
    readonly int life;
    readonly Vector2Int size;
    readonly bool isNight;
    readonly Puffs puffs;
    readonly UiButton open;
    readonly LevelPlate plate;
    Vector2 front;
    bool hasAsked;
    Timeline? glide;

    /// <summary>How many pixels its sign would stand too high to be seen; below 0 = too low.</summary>
    float above;

    public BrisquellEntity Area { get; }

    /// <summary>What is written on it: over all clouds, since the next one would hide it.</summary>
    public Element Signs { get; } = new("cloud signs");

    public bool IsOver => !Area.IsStill(life);

    /// <summary>The first lessons speak in front of the clouds, and levels come later.</summary>
    bool IsLesson => contexts.brisquellTutorial.hasCurrentState;

    public CloudView(Contexts contexts, BrisquellEntity area, Scope scope)
        : base("cloud")
    {
        this.contexts = contexts;
        areas = contexts.brisquell.GetGroup(
            BrisquellMatcher.AllOf(BrisquellMatcher.LockedArea).NoneOf(BrisquellMatcher.Destroyed)
        );
        hidden = contexts.brisquell.GetGroup(
            BrisquellMatcher.AllOf(
                BrisquellMatcher.Obscured,
                BrisquellMatcher.ObjectId,
                BrisquellMatcher.BoardPosition
            )
        );
        (Area, life) = (area, area.creationIndex);
        var cells = area.lockedArea.Value;
        size = new(cells.Width, cells.Height);
        isNight = contexts.brisquell.loadedBoard.Value.IsNight;
        puffs = new(isNight);
        open = Kit.Button(Localization.KeyBuilderCloudOpen, Open, UiButtonStyle.Mint)
            .Sized(240, 100);
        plate = new LevelPlate(area.lockedArea.Level, contexts.brisquell.loadedBoard.UsesXp);
        this.Put(puffs);
        Signs.Put(open, plate);
        Pivot = Vector2.Zero;
        Anchor = Vector2.Zero;
        var cell = BoardCamera.PixelsPerCell(contexts.brisquell);
        SizeDelta = (Vector2)size * cell;
        AnchoredPosition = new Vector2(cells.X - 0.5f, cells.Y - 0.5f) * cell;
        (Signs.Pivot, Signs.Anchor) = (Pivot, Anchor);
        (Signs.SizeDelta, Signs.AnchoredPosition) = (SizeDelta, AnchoredPosition);
        open.Active = plate.Active = false;
        listening = scope.Listen<IAnimatedActivationListener>(this, area);
    }

    /// <summary>Where not all of the clouds can be seen, the board glides there first.</summary>
    void Open()
    {
        if (glide is { IsRunning: true })
            return;
        var builder = contexts.brisquell;
        var way = WayIntoSight(builder);
        if (way == 0)
        {
            Area.isActivatedBoardObject = true;
            return;
        }
        glide = BoardCamera
            .Glide(builder, way)
            .OnComplete(() =>
            {
                if (!IsOver)
                    Area.isActivatedBoardObject = true;
            });
    }

    /// <summary>How far the board has to move, and can, until nothing of the new land is outside of the screen.</summary>
    float WayIntoSight(BrisquellContext builder)
    {
        var foot = FootOnScreen(builder);
        var head = foot + SizeDelta.Y;
        var highest = WindowForm.IsWide ? Highest : Highest - Purse;
        var pixels = head > highest ? head - highest : Math.Min(0, foot - Lowest);
        var scroll = builder.cameraScroll.Value;
        return Math.Clamp(
                scroll + pixels / BoardCamera.PixelsPerUnit(builder),
                0,
                BoardCamera.ScrollLimit(builder)
            ) - scroll;
    }

    float FootOnScreen(BrisquellContext builder) =>
        BoardCamera.OriginNow(builder).Y + AnchoredPosition.Y;

    /// <summary>In the first row, where they are seen although the rest is behind the interface.</summary>
    Vector2 Front => new(0.5f, Math.Min(0.5f, 0.62f / size.Y));

    /// <summary>
    /// At the head of a narrow window its sign makes way: it stands between what the player owns and the buttons.
    /// </summary>
    /// <param name="height">Of the sign, on the screen.</param>
    float Aside(float height) =>
        WindowForm.IsWide || size.X < contexts.brisquell.loadedBoard.Value.Width
            ? 0
            : 0.22f * SizeDelta.X * Math.Clamp((height - Highest + 190) / 60, 0, 1);

    /// <summary>No other clouds that can be opened are nearer.</summary>
    bool IsNext
    {
        get
        {
            foreach (var other in areas)
                if (
                    other.lockedArea.Value.Y < Area.lockedArea.Value.Y
                    && LockedAreaOpening.CanOpen(contexts, other)
                )
                    return false;
            return true;
        }
    }

    /// <summary>
    /// How many columns it paints: the first of several closed parts side by side paints them all, so that nobody sees where
    /// one ends.
    /// </summary>
    int Columns
    {
        get
        {
            var columns = size.X;
            var cells = Area.lockedArea.Value;
            // Each round may find the next one.
            for (var found = true; found; )
            {
                found = false;
                foreach (var other in areas)
                {
                    var its = other.lockedArea.Value;
                    if (its.Y != cells.Y || its.Height != cells.Height)
                        continue;
                    if (its.X + its.Width == cells.X)
                        return 0;
                    if (its.X != cells.X + columns)
                        continue;
                    columns += its.Width;
                    found = true;
                }
            }
            return columns;
        }
    }

    public void Refresh()
    {
        puffs.Show(new(Columns, size.Y), BoardCamera.PixelsPerCell(contexts.brisquell));
        if (front != Front)
        {
            front = Front;
            open.At(front);
            plate.At(front);
        }
        // What can be opened is seen, wherever the player has moved the board.
        var sign = FootOnScreen(contexts.brisquell) + front.Y * SizeDelta.Y;
        above = IsNext ? sign - Math.Clamp(sign, Lowest, Highest) : 0;
        open.AnchoredPosition = new(Aside(sign - above), -above);
        plate.AnchoredPosition = new(Aside(sign), 0);
        var canOpen = LockedAreaOpening.CanOpen(contexts, Area);
        if (canOpen && !hasAsked)
            AskForWhatLiesBelow();
        // Nobody wants to read half of a sign.
        Show(open, canOpen && !open.IsBehindCard());
        var isCutOff = sign > Host.Current.Screen.Area.MaxY - plate.Size.Y / 2;
        Show(
            plate,
            !canOpen
                && Area.isLockedAreaLevelDisplayed
                && !IsLesson
                && !isCutOff
                && !plate.IsBehindCard()
        );
    }

    /// <summary>Its pictures are made before the clouds part.</summary>
    void AskForWhatLiesBelow()
    {
        hasAsked = true;
        foreach (var thing in hidden)
            if (Area.lockedArea.Value.Contains(thing.boardPosition.Value))
                Host.Current.Interface.Sprites.Find(
                    contexts.brisquell.configMap.BoardObjectConfigs[thing.objectId.Value].Picture
                );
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
        Signs.Destroy();
        listening.Dispose();
        puffs.Active = false;
        var parting = new PartingCloud(size, isNight);
        this.Put(parting);
        Timeline.In(Host.Current.Scope).Wait(1.2f).OnComplete(Destroy);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        listening.Dispose();
        if (Signs.IsAlive)
            Signs.Destroy();
    }

    sealed class Puffs : Element
    {
        readonly bool isNight;
        Vector2Int size;

        protected override float Bleed => 300;

        public Puffs(bool isNight)
            : base("puffs")
        {
            this.isNight = isNight;
            Anchor = Pivot = Vector2.Zero;
        }

        public void Show(Vector2Int cells, float cell)
        {
            if (cells == size)
                return;
            size = cells;
            SizeDelta = (Vector2)cells * cell;
            Redraw();
        }

        protected override void Draw(SKCanvas canvas)
        {
            if (size.X > 0)
                canvas.DrawImage(
                    CloudPainter.PictureOf(size, isNight),
                    Shapes.Box(0, 0, Size.X, Size.Y).Inset(-CloudPainter.Margin * Size.X / size.X),
                    new SKSamplingOptions(SKFilterMode.Linear),
                    Paints.Fill(Color.White)
                );
        }
    }

    /// <summary>"Level 9" with a lock, or the points of an event.</summary>
    sealed class LevelPlate : Element, IGround
    {
        public Color Ink => Color.White;
        public Color Ink2 => Color.White;

        public LevelPlate(int level, bool usesXp)
            : base("level")
        {
            var row = Kit.Row(
                Kit.Icon(usesXp ? "lock" : "fireworks", 42, Tones.White),
                Kit.Text(
                    usesXp
                        ? Localization.Current.BuilderCloudLevel($"{level}")
                        : Kit.Grouped(level),
                    new(42, FontWeight.Black, Tones.White)
                )
            );
            row.Spacing = 12;
            SizeDelta = new(Math.Max(216, row.Needs().X + 56), 84);
            this.Put(row.At(new(0.5f)));
        }

        protected override void Draw(SKCanvas canvas) =>
            canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), 42, Color.Hex(0x5A78B8));
    }
}
