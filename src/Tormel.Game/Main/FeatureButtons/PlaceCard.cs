using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Main.FeatureButtons;

/// <summary>A card on the left of the pile. It steps back while a level is played, until the player turns to it.</summary>
sealed class PlaceCard : Panel
{
    const float CardWidth = 392;

    readonly PlaceList list;

    public PlaceCard(int card)
    {
        Radius = 44;
        Elevation = 0.3f;
        Spacing = 0;
        Padding = new(12, 14, 12, 24);
        Across = Align.Stretch;
        Width = CardWidth;
        list = new PlaceList(card, MainScreen.Open);
        this.Put(list);
    }

    public bool IsLookedAt => list.IsLookedAt;

    public PlaceRow? Find(Place place) => list.Find(place);

    public void Refill()
    {
        list.Refill();
        Refresh();
    }

    public void Refresh()
    {
        list.Refresh();
        Active = list.HasRows;
    }
}
