using Tormel.Game.Blocks.Interface;
using Tormel.Game.Main.Dock;

namespace Tormel.Game.Main.FeatureButtons;

/// <summary>
/// What one way into the game tells from outside. If more than three features have something waiting, the less important
/// ones get by with a dot.
/// </summary>
public sealed class Sign
{
    const int MostWaiting = 3;

    /// <summary>
    /// Features ask much of the game to know their news, and write their notes anew: once a second is enough, and whenever the
    /// player comes back to the main screen.
    /// </summary>
    const int FramesBetweenLooks = 60;

    /// <summary>The most important first.</summary>
    static readonly Sign[] all =
    [
        new(Place.Season),
        new(Place.Calendar),
        new(Place.Builder),
        new(ButtonType.Challenges),
        new(ButtonType.Skins),
        new(Place.Dioramas),
        new(ButtonType.LevelSelect),
        new(ButtonType.Endless),
        new(Place.League),
        new(Place.DailyRace),
        new(Place.Puzzles),
        new(Place.Characters),
        new(Place.Letters),
        new(Place.BotRace),
        new(Place.Colours),
    ];

    static long lookedAt = long.MinValue;
    static int changes;

    readonly Enum at;
    readonly Func<FeatureButton?> feature;
    readonly Func<bool> isNew;
    News news;

    /// <summary>Badges move one after another: the lowest first.</summary>
    public int Turn => Array.IndexOf(all, this);

    public News News
    {
        get
        {
            Look();
            return news;
        }
    }

    /// <summary>The frame in which all ways into the game are looked at anew.</summary>
    public static bool IsTimeToLook => Host.Current.Clock.Frame % FramesBetweenLooks == 0;

    public static void LookAgain() => lookedAt = long.MinValue;

    static Sign() => Statics.OnReset(static () => lookedAt = long.MinValue);

    Sign(Place place)
    {
        at = place;
        feature = () => MainScreen.Get(place);
        isNew = () => !MainScreen.IsKnown(place);
    }

    Sign(ButtonType slot)
    {
        at = slot;
        feature = () => DockButtons.Get(slot);
        isNew = static () => false;
    }

    public static Sign Of(Place place) => Array.Find(all, sign => place.Equals(sign.at))!;

    public static Sign Of(ButtonType slot) =>
        Array.Find(all, sign => slot.Equals(sign.at))
        ?? throw new ArgumentException($"{slot} never has news.");

    static void Look()
    {
        if (changes != MainScreen.Changes)
            LookAgain();
        changes = MainScreen.Changes;
        var frame = Host.Current.Clock.Frame;
        if (frame == lookedAt || !IsTimeToLook && lookedAt >= 0 && frame > lookedAt)
            return;
        lookedAt = frame;
        var waiting = 0;
        foreach (var sign in all)
        {
            var isWaiting = sign.feature() is { IsUnlocked: true } open && open.HasNews();
            if (isWaiting)
                waiting++;
            sign.news =
                isWaiting && waiting <= MostWaiting ? News.Waiting
                : isWaiting || IsNew(sign) ? News.New
                : News.None;
        }
    }

    static bool IsNew(Sign sign) => sign.feature() is { IsUnlocked: true } && sign.isNew();
}
