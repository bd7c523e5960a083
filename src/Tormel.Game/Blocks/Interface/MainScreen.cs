namespace Tormel.Game.Blocks.Interface;

/// <summary>
/// What features put on the main screen. Each adds its own from its folder; the screen knows where it belongs in every
/// window, and shows it once it is open.
/// </summary>
public static class MainScreen
{
    static readonly FeatureButton?[] features = new FeatureButton?[Enum.GetValues<Place>().Length];

    /// <summary>The player has been there.</summary>
    static readonly bool[] known = new bool[features.Length];

    /// <summary>From the first to the last that a player gets.</summary>
    static readonly PowerupType[] powerUpOrder =
    [
        PowerupType.Highlight,
        PowerupType.BombV2,
        PowerupType.DrillV2,
        PowerupType.Missile,
        PowerupType.Bomb,
    ];

    static readonly Func<Element>?[] powerUps = new Func<Element>?[powerUpOrder.Length];

    static MainScreen() =>
        Statics.OnReset(static () =>
        {
            Array.Clear(features);
            Array.Clear(powerUps);
            Changed = null;
            FindButton = null;
            SkinsButton = null;
        });

    /// <summary>How often a feature was added or opened: its news may be other ones now.</summary>
    internal static int Changes { get; private set; }

    /// <summary>Something was added.</summary>
    internal static event Action? Changed;

    /// <summary>Set while the main screen is there.</summary>
    internal static Func<Place, Element?>? FindButton { get; set; }

    /// <summary>What the player presses to get there, as it is now; null when it can't be seen.</summary>
    public static Element? ButtonOf(Place place) => FindButton?.Invoke(place);

    /// <summary>In the dock, while there is one.</summary>
    public static Element? SkinsButton { get; internal set; }

    /// <summary>From the first place to the last; null where there is none.</summary>
    public static IReadOnlyList<Func<Element>?> PowerUps => powerUps;

    public static void Add(Place place, FeatureButton feature)
    {
        features[(int)place] = feature;
        known[(int)place] = MainScreenSaves.Known[$"{place}"];
        Changes++;
        Changed?.Invoke();
    }

    /// <summary>A power-up brings its own button, and decides itself when that is shown.</summary>
    public static void Add(PowerupType type, Func<Element> button)
    {
        powerUps[Array.IndexOf(powerUpOrder, type)] = button;
        Changed?.Invoke();
    }

    /// <summary>Null where the feature doesn't exist.</summary>
    public static FeatureButton? Get(Place place) => features[(int)place];

    public static bool IsOpen(Place place) => Get(place) is { IsUnlocked: true };

    public static void Open(Place place)
    {
        known[(int)place] = MainScreenSaves.Known[$"{place}"] = true;
        Changes++;
        Get(place)?.Open();
    }

    internal static bool IsKnown(Place place) =>
        known[(int)place] && Get(place)?.IsNewAgain() != true;
}
