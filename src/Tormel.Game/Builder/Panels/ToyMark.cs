namespace Tormel.Game.Builder.Panels;

/// <summary>A small picture of a thing, with a green tick once it is there.</summary>
public sealed class ToyMark : Element
{
    readonly DoneMark tick = new(44, hasRim: true);

    public bool IsDone
    {
        set => tick.Active = value;
    }

    public ToyMark(string objectId, float size = 112)
        : base("toy")
    {
        SizeDelta = new(size);
        this.Put(
            new Toy("builder/" + objectId, size).At(new(0.5f)),
            tick.At(Vector2.One, -10, -10)
        );
        tick.Active = false;
    }
}
