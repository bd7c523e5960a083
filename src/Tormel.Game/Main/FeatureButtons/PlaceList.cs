using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Main.FeatureButtons;

/// <summary>The rows of one card, in their order. What isn't open has none.</summary>
sealed class PlaceList : Column
{
    /// <summary>The places of each card.</summary>
    public static readonly Place[][] Cards =
    [
        [Place.Season, Place.Calendar, Place.League, Place.DailyRace],
        [Place.Builder, Place.Puzzles, Place.Dioramas, Place.Characters],
        [Place.Letters, Place.BotRace, Place.Colours],
    ];

    readonly Place[] places;
    readonly Action<Place> open;
    readonly List<PlaceRow> rows = [];

    public bool HasRows => rows.Exists(static row => row.Active);

    public bool IsLookedAt => rows.Exists(static row => row is { Active: true, IsLookedAt: true });

    public PlaceList(int card, Action<Place> open)
    {
        places = Cards[card];
        this.open = open;
        Across = Align.Stretch;
        Spacing = 0;
        Refill();
    }

    public PlaceRow? Find(Place place) =>
        rows.Find(row => row.Place == place && row.ActiveInHierarchy);

    public void Refill()
    {
        foreach (var row in rows)
            row.Destroy();
        rows.Clear();
        foreach (var place in places)
            if (MainScreen.Get(place) is { } feature)
                rows.Add(new PlaceRow(place, feature, () => open(place)));
        this.Put([.. rows]);
    }

    public void Refresh()
    {
        foreach (var row in rows)
            row.Refresh();
    }
}
