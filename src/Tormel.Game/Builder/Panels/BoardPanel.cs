using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Panels;

/// <summary>
/// Something small that stands over a thing on the board: a price, a countdown, a list of wishes. It goes with the thing, and
/// when another one takes its place. <c>thing.Show(new MyPanel())</c> puts it there.
/// </summary>
public abstract class BoardPanel : Element, IContextUiView
{
    const float OpenTime = 0.25f;

    /// <summary>So far from the sides of the screen it stays.</summary>
    const float Margin = 16;

    int life;
    Timeline? motion;

    protected Contexts Contexts { get; private set; } = null!;

    /// <summary>What it is about.</summary>
    protected BrisquellEntity Thing { get; private set; } = null!;

    /// <summary>Ends with the panel.</summary>
    protected Scope Scope { get; } = Host.Current.Scope.Child("board panel");

    public bool IsExpanded { get; private set; }

    /// <summary>How far above the middle of the thing its foot stands, in cells.</summary>
    protected virtual float Elevation => 0.62f;

    /// <summary>It closes when the player presses anywhere else.</summary>
    protected virtual bool ClosesOnPressOutside => true;

    Node Ui.Views.IView.Node => this;

    protected BoardPanel(string name)
        : base(name)
    {
        Pivot = new(0.5f, 0);
        LocalScale = new(0, 0, 1);
        Active = false;
        Add(new Following(this));
    }

    /// <summary>Puts parts on it, once.</summary>
    protected abstract void Build();

    public virtual void Link(Contexts contexts, BrisquellEntity entity)
    {
        (Contexts, Thing, life) = (contexts, entity, entity.creationIndex);
        Build();
    }

    public void Unlink() => Destroy();

    /// <summary>False when it was open already.</summary>
    public bool Expand()
    {
        Scope.After(0, static () => { }, slot: "collapse");
        if (IsExpanded)
            return false;
        IsExpanded = Active = true;
        SetAsLastSibling();
        Expanded();
        ScaleTo(1, Ease.OutBack);
        return true;
    }

    public bool Collapse()
    {
        if (!IsExpanded)
            return false;
        IsExpanded = false;
        ScaleTo(0, Ease.InQuad).OnComplete(() => Active = false);
        return true;
    }

    /// <summary>Shows itself for a while.</summary>
    public void ExpandAndCollapse(double seconds)
    {
        Expand();
        Scope.After(seconds, () => Collapse(), slot: "collapse");
    }

    /// <summary>It opens now: a good moment to bring its parts up to date.</summary>
    protected virtual void Expanded() { }

    protected override void Destroyed()
    {
        base.Destroyed();
        Scope.End();
    }

    Timeline ScaleTo(float to, EaseFunction ease)
    {
        motion?.Stop();
        motion = Timeline.In(Scope);
        return motion.Then(Tweens.Scale(this, new Vector3(to, to, 1), OpenTime).By(ease));
    }

    bool IsOver =>
        Thing.creationIndex != life
        || Thing.isDestroyed
        || !Thing.hasContextUi
        || Thing.contextUi.Value != this;

    void Follow()
    {
        if (IsOver)
        {
            Destroy();
            return;
        }
        if (Contexts.brisquell is not { hasLoadedBoard: true } builder)
            return;
        var cell = BoardCamera.PixelsPerCell(builder);
        var place = PlaceOf(builder) + new Vector2(0, Elevation * cell);
        // In pixels of the column, whose left edge is where the board's stage stands.
        var left = Margin + Size.X / 2 - BoardCamera.Origin(builder).X;
        var right = Screen.ColumnWidth - Margin - Size.X / 2 - BoardCamera.Origin(builder).X;
        AnchoredPosition = place with
        {
            X = left > right ? place.X : Math.Clamp(place.X, left, right),
        };
        if (
            IsExpanded
            && ClosesOnPressOutside
            && Host.Current.Pointer.Down
            && !ScreenRect.Contains(Host.Current.Pointer.Position)
        )
            Collapse();
    }

    Vector2 PlaceOf(BrisquellContext builder)
    {
        var place = Thing.hasBrisquellPosition3
            ? Thing.brisquellPosition3.Value
            : Board.GridService.GridToWorld(Thing.tilePosition.Value);
        if (Thing.hasObjectId)
        {
            var size = builder.configMap.BoardObjectConfigs[Thing.objectId.Value].Size;
            place += new Vector3(size.X - 1, 0, 0) * Board.GridService.GridElementSize / 2;
        }
        return new Vector2(place.X, place.Y) * BoardCamera.PixelsPerUnit(builder);
    }

    sealed class Following(BoardPanel panel) : Behaviour
    {
        protected override void OnUpdate() => panel.Follow();
    }
}
