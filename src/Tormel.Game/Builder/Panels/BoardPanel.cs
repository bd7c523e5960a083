using SkiaSharp;
using Tormel.Game.Base.Themes;
using Tormel.Game.Base.Ui.BackKey;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Panels;

/// <summary>
/// A white bubble over a thing on the board: a price, a countdown, a list of wishes. It goes with the thing, and when another
/// one takes its place. <c>thing.Show(new MyPanel())</c> puts it there; a tap on the thing opens it.
/// </summary>
public abstract class BoardPanel : Element, IContextUiView, IGround, IActivatedBoardObjectListener
{
    const float OpenTime = 0.25f;
    const float Tail = 24;

    /// <summary>So far from the sides of the screen it stays.</summary>
    const float Margin = 16;

    /// <summary>In a narrow window so much of its head is behind what the player owns.</summary>
    const float Head = 260;

    readonly Column content = new() { Padding = new(28, 24), Spacing = 16 };
    int life;
    float tailAt;
    long expandedAt;
    Timeline? motion;

    /// <summary>From the player's tap until it closes.</summary>
    Scope? opened;

    // The same by day and by night, as the board below it.
    public IThemeConfig Theme => ThemesService.Day;

    protected Contexts Contexts { get; private set; } = null!;

    /// <summary>What it is about.</summary>
    protected BrisquellEntity Thing { get; private set; } = null!;

    /// <summary>Ends with the panel.</summary>
    protected Scope Scope { get; } = Host.Current.Scope.Child("board panel");

    public bool IsExpanded { get; private set; }

    /// <summary>How far above the foot of the thing it stands, in cells.</summary>
    protected virtual float Elevation => 0.72f;

    /// <summary>It closes when the player presses anywhere else.</summary>
    protected virtual bool ClosesOnPressOutside => true;

    /// <summary>Seconds for which it shows itself without being asked.</summary>
    protected virtual float OpenSeconds => 6;

    Node Tormel.Game.Base.Ui.Views.IView.Node => this;

    protected BoardPanel(string name)
        : base(name)
    {
        content.Fill();
        content.SetParent(this, keepWorld: false);
        Pivot = new(0.5f, 0);
        Anchor = Vector2.Zero;
        LocalScale = new(0, 0, 1);
        Alpha = 0;
        Add(new Following(this));
    }

    /// <summary>Puts parts on it with <see cref="Put"/>, once.</summary>
    protected abstract void Build();

    /// <summary>It opens now, or something may have changed: a good moment to bring its parts up to date.</summary>
    protected virtual void Refresh() { }

    protected void Put(params ReadOnlySpan<Element> parts) => content.Put(parts);

    public virtual void Link(Contexts contexts, BrisquellEntity entity)
    {
        (Contexts, Thing, life) = (contexts, entity, entity.creationIndex);
        Scope.Listen<IActivatedBoardObjectListener>(this, entity);
        Build();
    }

    public void Unlink() => Destroy();

    public virtual void OnActivatedBoardObject(BrisquellEntity entity) => Open();

    /// <summary>
    /// For the player, who has asked for it: it stays until they press elsewhere or go back. There is something to read and to
    /// decide.
    /// </summary>
    protected void Open()
    {
        // Who plays with keys presses nothing beside the one before.
        foreach (var other in Contexts.brisquell.GetGroup(BrisquellMatcher.ContextUi))
            if (other.contextUi.Value is BoardPanel panel && panel != this)
                panel.Collapse();
        Expand();
        opened?.End();
        opened = Scope.Child("opened board panel");
        opened.OnBackKey(() => Collapse());
        // The press may have made another thing of this one.
        Scope.After(0, BringIntoSight, unscaled: true);
    }

    /// <summary>Over a thing high up in the window there may be no room for it: the board comes down.</summary>
    void BringIntoSight()
    {
        if (IsOver)
            return;
        var builder = Contexts.brisquell;
        var top = BoardCamera.OriginNow(builder).Y + FootOn(builder).Y + content.Needs().Y;
        var highest = Screen.ColumnHeight - (WindowForm.IsWide ? Margin : Head - WindowForm.Spread);
        if (top > highest)
            BoardCamera.Glide(builder, (top - highest) / BoardCamera.PixelsPerUnit(builder));
    }

    /// <summary>False when it was open already.</summary>
    public bool Expand()
    {
        Scope.After(0, static () => { }, slot: "collapse");
        expandedAt = Host.Current.Clock.Frame;
        Refresh();
        if (IsExpanded)
            return false;
        IsExpanded = CatchesPointer = true;
        Alpha = 1;
        SetAsLastSibling();
        ScaleTo(1, Ease.OutBack);
        return true;
    }

    public bool Collapse()
    {
        if (!IsExpanded)
            return false;
        opened?.End();
        opened = null;
        IsExpanded = CatchesPointer = false;
        ScaleTo(0, Ease.InQuad).OnComplete(() => Alpha = 0);
        return true;
    }

    /// <summary>Shows itself for a while. One that the player has opened stays.</summary>
    public void ExpandAndCollapse(double seconds)
    {
        Expand();
        if (opened == null)
            Scope.After(seconds, End, slot: "collapse");

        // Behind a popup nobody has read it.
        void End()
        {
            if (ModalService.Instance.HasAnyModalUi)
                ExpandAndCollapse(seconds);
            else
                Collapse();
        }
    }

    Timeline ScaleTo(float to, EaseFunction ease)
    {
        motion?.Stop();
        motion = Timeline.In(Scope);
        return motion.Then(Tweens.Scale(this, new Vector3(to, to, 1), OpenTime).By(ease));
    }

    bool IsOver => !Thing.IsStill(life) || !Thing.hasContextUi || Thing.contextUi.Value != this;

    void Follow()
    {
        if (IsOver)
        {
            Destroy();
            return;
        }
        if (!IsExpanded || Contexts.brisquell is not { hasLoadedBoard: true } builder)
            return;
        if (Host.Current.Clock.Frame % 10 == 0)
            Refresh();
        var at = FootOn(builder);
        var middle = Screen.ColumnWidth / 2 - BoardCamera.Origin(builder).X;
        var reach = Math.Max(0, (Screen.ColumnWidth - Size.X) / 2 - Margin);
        var x = Math.Clamp(at.X, middle - reach, middle + reach);
        PointAt(at.X - x);
        AnchoredPosition = new(x, at.Y);
        if (
            ClosesOnPressOutside
            // The press that has opened it.
            && expandedAt != Host.Current.Clock.Frame
            && Host.Current.Pointer.Down
            // That press is for the popup.
            && !ModalService.Instance.HasAnyModalUi
            && !ScreenRect.Contains(Host.Current.Pointer.Position)
        )
            Collapse();
    }

    void PointAt(float x)
    {
        var room = Math.Max(0, Size.X / 2 - 60);
        SetLook(ref tailAt, Math.Clamp(x, -room, room));
    }

    /// <summary>The middle of its lower edge, if it has room there.</summary>
    Vector2 FootOn(BrisquellContext builder) =>
        PlaceOf(builder) + new Vector2(0, Elevation * BoardCamera.PixelsPerCell(builder) + Tail);

    Vector2 PlaceOf(BrisquellContext builder)
    {
        var place = Thing.hasBrisquellPosition3
            ? Thing.brisquellPosition3.Value
            : GridService.GridToWorld(Thing.tilePosition.Value);
        if (Thing.hasObjectId)
        {
            var size = builder.configMap.BoardObjectConfigs[Thing.objectId.Value].Size;
            place += new Vector3(size.X - 1, size.Y - 1, 0) * (GridService.GridElementSize / 2);
        }
        return new Vector2(place.X, place.Y) * BoardCamera.PixelsPerUnit(builder);
    }

    protected override float Bleed => 60;

    protected override Vector2 Measure(float width) => content.Needs();

    protected override void ChildNeedsChanged() => ContentChanged();

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        var radius = Math.Min(40, Size.Y / 2);
        Shades.Draw(canvas, box, radius, 8, 18, 0.32f);
        using var tail = new SKPathBuilder();
        var x = Size.X / 2 + tailAt;
        tail.MoveTo(x - Tail, box.Bottom - 2);
        tail.LineTo(x + Tail, box.Bottom - 2);
        tail.LineTo(x, box.Bottom + Tail);
        tail.Close();
        using var path = tail.Detach();
        canvas.DrawPath(path, Paints.Fill(Color.White));
        canvas.FillBox(box, radius, Color.White);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        Scope.End();
    }

    sealed class Following(BoardPanel panel) : Behaviour
    {
        protected override void OnUpdate() => panel.Follow();
    }
}
