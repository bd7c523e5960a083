using System.Numerics;
using SkiaSharp;
using Tormel.Engine.Interface.Drawing;

namespace Tormel.Engine.Interface;

// Each element keeps what it has drawn; the children of a root keep the picture of all that is in them as well.
public partial class Element
{
    SKPicture? picture;
    bool pictureIsOld = true;
    SKPicture? whole;
    bool wholeIsOld = true;

    /// <summary>Cuts off what its children draw outside of it.</summary>
    public bool Clips
    {
        get;
        set
        {
            field = value;
            InsideChanged();
        }
    }

    /// <summary>Corner radius of the cut.</summary>
    public float ClipRadius
    {
        get;
        set
        {
            field = value;
            InsideChanged();
        }
    }

    /// <summary>Lies behind its parent instead of on it.</summary>
    public bool IsBehind
    {
        get;
        set
        {
            field = value;
            LookChanged();
        }
    }

    /// <summary>How far it draws beyond its rectangle: shadows, outlines.</summary>
    protected virtual float Bleed => 24;

    /// <summary>Adds light to what lies below instead of covering it.</summary>
    protected internal virtual bool IsLight => false;

    /// <summary>Draws itself into (0, 0, Size), y down, before its children.</summary>
    protected virtual void Draw(SKCanvas canvas) { }

    /// <summary>Call when its own picture changed; an interface at rest is not drawn again.</summary>
    public void Redraw()
    {
        pictureIsOld = true;
        InsideChanged();
    }

    /// <summary>Sets something that its own picture depends on, but not its place.</summary>
    protected void SetLook<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Redraw();
    }

    /// <summary>Counts the changes of its picture, place or strength.</summary>
    internal int Looks { get; private set; }

    /// <summary>Its place, strength or presence changed: its parent looks different now.</summary>
    void LookChanged()
    {
        Looks++;
        (Parent as Element)?.InsideChanged();
    }

    internal virtual void InsideChanged()
    {
        wholeIsOld = true;
        if (Active && Alpha > 0)
            LookChanged();
    }

    protected override void PlacementChanged() => LookChanged();

    protected override void ActiveChanged()
    {
        if (Parent is Element { SeatsChildren: true } group && !IgnoresLayout)
            group.ContentChanged();
        LookChanged();
    }

    protected override void ChildrenChanged()
    {
        if (SeatsChildren)
            ContentChanged();
        ChildPlacesAreOld();
        InsideChanged();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        picture?.Dispose();
        whole?.Dispose();
        picture = whole = null;
        pictureIsOld = wholeIsOld = true;
    }

    /// <summary>From its own upper left corner to its parent's, y down.</summary>
    internal Matrix3x2 ToParent
    {
        get
        {
            if (LocalRotation.IsIdentity && LocalScale == Vector3.One)
                return ToParentAtRest;
            var turn =
                Matrix4x4.CreateScale(LocalScale) * Matrix4x4.CreateFromQuaternion(LocalRotation);
            var stand = PivotPlace;
            var flat = new Matrix3x2(turn.M11, -turn.M12, -turn.M21, turn.M22, stand.X, stand.Y);
            return Matrix3x2.CreateTranslation(FromPivot) * flat;
        }
    }

    /// <summary>The same as if it were neither turned nor of another size.</summary>
    internal Matrix3x2 ToParentAtRest => Matrix3x2.CreateTranslation(FromPivot + PivotPlace);

    Vector2 FromPivot => new Vector2(-Pivot.X, Pivot.Y - 1) * Size;

    /// <summary>Its pivot, from its parent's upper left corner.</summary>
    Vector2 PivotPlace
    {
        get
        {
            var place = LocalPosition;
            var stand = new Vector2(place.X, -place.Y);
            return Parent is Element parent
                ? stand + new Vector2(parent.Pivot.X, 1 - parent.Pivot.Y) * parent.size
                : stand;
        }
    }

    /// <summary>Draws it with all that is in it; the canvas stands on the parent's upper left corner.</summary>
    internal void Paint(SKCanvas canvas)
    {
        if (!Active || Alpha == 0)
            return;
        Settle();
        var depth = canvas.Save();
        canvas.Concat(ToParent.ToSkia());
        if (Alpha < 1)
            canvas.SaveLayer(Reach(), Paints.Fade(Alpha));
        if (Parent is InterfaceRoot)
            canvas.DrawPicture(Whole());
        else
            PaintInside(canvas);
        canvas.RestoreToCount(depth);
    }

    /// <summary>Draws the child of a root at full strength; the canvas stands on its own upper left corner.</summary>
    internal void PaintFully(SKCanvas canvas)
    {
        Settle();
        canvas.DrawPicture(Whole());
    }

    protected virtual void PaintInside(SKCanvas canvas)
    {
        if (Clips)
            Clip(canvas);
        PaintChildren(canvas, behind: true);
        DrawOwn(canvas);
        PaintChildren(canvas, behind: false);
    }

    void PaintChildren(SKCanvas canvas, bool behind)
    {
        for (var i = 0; i < Children.Count; i++)
            if (Children[i] is Element child && child.IsBehind == behind)
                child.Paint(canvas);
    }

    protected virtual void Clip(SKCanvas canvas) =>
        canvas.ClipBox(new(0, 0, size.X, size.Y), ClipRadius);

    SKPicture Whole()
    {
        if (whole == null || wholeIsOld)
        {
            whole?.Dispose();
            using var recorder = new SKPictureRecorder();
            PaintInside(recorder.BeginRecording(Reach()));
            whole = recorder.EndRecording();
            wholeIsOld = false;
        }
        return whole;
    }

    void DrawOwn(SKCanvas canvas)
    {
        if (pictureIsOld)
        {
            picture?.Dispose();
            picture = Record();
            pictureIsOld = false;
        }
        if (picture != null)
            canvas.DrawPicture(picture);
    }

    SKPicture? Record()
    {
        using var recorder = new SKPictureRecorder();
        try
        {
            Draw(recorder.BeginRecording(OwnReach()));
        }
        catch (Exception error)
        {
            Report(error);
            return null;
        }
        var drawn = recorder.EndRecording();
        if (drawn.ApproximateOperationCount > 0)
            return drawn;
        drawn.Dispose();
        return null;
    }

    /// <summary>All that it and its children may draw on, from the upper left corner of the whole interface.</summary>
    internal SKRect ReachInRoot
    {
        get
        {
            Settle();
            return (ToParent * ((Element)Parent!).ToParent).ToSkia().MapRect(Reach());
        }
    }

    SKRect OwnReach() => new(-Bleed, -Bleed, size.X + Bleed, size.Y + Bleed);

    /// <summary>The same from its own upper left corner.</summary>
    SKRect Reach()
    {
        var reach = OwnReach();
        if (Clips)
            return reach;
        for (var i = 0; i < Children.Count; i++)
        {
            if (Children[i] is not Element { Active: true, Alpha: > 0 } child)
                continue;
            child.Settle();
            reach.Union(child.ToParent.ToSkia().MapRect(child.Reach()));
        }
        return reach;
    }
}
