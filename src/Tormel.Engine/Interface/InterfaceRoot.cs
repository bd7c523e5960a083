using System.Numerics;

namespace Tormel.Engine.Interface;

public enum RootArea
{
    /// <summary>The centred column of 1080 x 1920.</summary>
    Column,

    /// <summary>The whole window, in pixels of the column.</summary>
    Window,
}

/// <summary>
/// Carries a part of the interface. Roots with a higher order lie on top; of the elements in one root the later ones.
/// </summary>
public sealed class InterfaceRoot : Element
{
    readonly UserInterface owner;

    public RootArea Area { get; }
    public int Order { get; }

    internal InterfaceRoot(UserInterface owner, string name, int order, RootArea area)
        : base(name)
    {
        this.owner = owner;
        Order = order;
        Area = area;
    }

    internal void ScreenResized() => PlaceIsOld();

    internal override void InsideChanged() => owner.Changed();

    protected override void FindPlace()
    {
        var area =
            Area == RootArea.Window
                ? owner.Screen.Area
                : new(0, 0, Screen.ColumnWidth, Screen.ColumnHeight);
        Stand(new Vector2(area.X, area.Y) + Pivot * area.Size, area.Size);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        owner.Remove(this);
    }
}
