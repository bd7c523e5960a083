namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>The whole window behind the buttons: a drag or the wheel turns to the next picture.</summary>
sealed class SwipeArea : Element, IDrag, IPointerWheel
{
    readonly Action<int> turn;
    readonly PageWheel wheel;

    /// <param name="turn">Hears 1 for the next one and -1 for the one before.</param>
    public SwipeArea(Action<int> turn)
        : base("swipe area")
    {
        this.turn = turn;
        wheel = new(turn);
        CatchesPointer = true;
        Fill();
    }

    protected override bool Contains(Vector2 point) => true;

    public void OnDrag(PointerEvent pointer) { }

    public void OnEndDrag(PointerEvent pointer)
    {
        var way = pointer.Position - pointer.Start;
        if (MathF.Abs(way.X) > MathF.Abs(way.Y))
            turn(way.X >= 0 ? -1 : 1);
    }

    public void OnWheel(PointerEvent pointer) => wheel.Move(pointer.Wheel);
}
