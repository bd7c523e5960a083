using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Main.FeatureButtons;

/// <summary>
/// The corners over the pile in a narrow window: what changes every day has a button there, and everything has its row
/// on the sheet behind the last one.
/// </summary>
sealed class Corners : Element
{
    static readonly Place[] places = [Place.Season, Place.Calendar, Place.League];
    static readonly Place[] others = [.. Enum.GetValues<Place>().Except(places)];

    public List<CornerButton> Buttons { get; } = [];

    public Corners()
        : base("corners")
    {
        this.Fill();
        Refill();
    }

    /// <summary>Most places are behind the last button.</summary>
    public CornerButton? Find(Place place) =>
        Buttons.Find(button => button.ActiveInHierarchy && (button.Place ?? place) == place);

    public void Refill()
    {
        foreach (var old in Buttons)
            old.Destroy();
        Buttons.Clear();
        foreach (var (i, place) in places.Index())
            if (MainScreen.Get(place) is { } feature)
                Add(
                    i,
                    new(
                        feature.Icon,
                        feature.Name,
                        SignMark.Of(Sign.Of(place)),
                        () => feature.IsUnlocked,
                        () => MainScreen.Open(place)
                    )
                    {
                        Place = place,
                    }
                );
        Add(
            places.Length,
            new(
                "more",
                Localization.KeyDockMore,
                new SignMark(NewsOfOthers, turn: 0),
                static () => Array.Exists(others, MainScreen.IsOpen),
                static () => Contexts.sharedInstance.game.Open<MoreFeaturesPopup>()
            )
        );
    }

    void Add(int corner, CornerButton button)
    {
        Buttons.Add(button);
        this.Put(button.On(Spots.Corner(corner)));
    }

    static News NewsOfOthers()
    {
        var news = News.None;
        foreach (var place in others)
            if (Sign.Of(place).News > news)
                news = Sign.Of(place).News;
        return news;
    }
}
