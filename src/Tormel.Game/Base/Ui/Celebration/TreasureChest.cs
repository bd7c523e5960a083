namespace Tormel.Game.Base.Ui.Celebration;

/// <summary>A closed chest that can be opened once.</summary>
public sealed class TreasureChest : StandingFigure
{
    const string Opened = "chest-open";

    public TreasureChest(float size = 760)
        : base("chest", size)
    {
        // Asked for ahead, so that it is painted when the lid springs up.
        Host.Current.Interface.Sprites.Find(Opened);
    }

    public void Open()
    {
        if (Toy.Sprite == Opened)
            return;
        Toy.Sprite = Opened;
        Sounds.Play(Sound.GiftOpen);
        Jump();
    }
}
