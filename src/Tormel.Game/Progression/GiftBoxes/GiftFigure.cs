namespace Tormel.Game.Progression.GiftBoxes;

/// <summary>The gift box on the edge of its popup. It can be pressed itself.</summary>
sealed class GiftFigure : StandingFigure, IPointerClick
{
    const string Opened = "gift-box-open";

    public event Action? Pressed;

    public GiftFigure(float size = 760)
        : base("gift-box", size)
    {
        CatchesPointer = true;
        // Asked for ahead, so that it is painted when the lid springs up.
        Host.Current.Interface.Sprites.Find(Opened);
    }

    public void OnPointerClick(PointerEvent pointer) => Pressed?.Invoke();

    public void Open()
    {
        Toy.Sprite = Opened;
        Sounds.Play(Sound.GiftOpen);
        Jump();
    }
}
