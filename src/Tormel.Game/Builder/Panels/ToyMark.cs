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
        tick.Put(Kit.Icon("check", 26, Tones.White).At(new(0.5f)));
        this.Put(
            new Toy("builder/" + objectId, size).At(new(0.5f)),
            tick.At(Vector2.One, -10, -10)
        );
        tick.Active = false;
    }
}
