namespace Tormel.Game.Builder.Panels;

/// <summary>A small picture of a thing, with a green tick once it is there.</summary>
public sealed class ToyMark : Element
{
    readonly Badge tick = new("", 44) { Tone = Tones.Mint };

    public bool IsDone
    {
        set => tick.Active = value;
    }

    public ToyMark(string objectId, float size = 112)
        : base("toy")
    {
        SizeDelta = new(size);
        // The photograph has much air around the toy.
        var toy = new Picture("builder/" + objectId) { SizeDelta = new(size * 1.7f) };
        tick.Put(Kit.Icon("check", 26, Tones.White).At(new(0.5f)));
        this.Put(toy.At(new(0.5f), y: size * 0.24f), tick.At(Vector2.One, -10, -10));
        tick.Active = false;
    }
}
