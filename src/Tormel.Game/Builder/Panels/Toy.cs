namespace Tormel.Game.Builder.Panels;

/// <summary>The photograph of a toy, cut close: it has much air around it.</summary>
public sealed class Toy : Element
{
    public Toy(string picture, float size)
        : base("toy")
    {
        SizeDelta = new(size);
        var photograph = new Picture(picture) { SizeDelta = new(size * 1.7f) };
        this.Put(photograph.At(new(0.5f), y: size * 0.18f));
    }
}
