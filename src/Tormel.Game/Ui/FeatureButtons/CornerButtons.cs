namespace Tormel.Game.Ui.FeatureButtons;

/// <summary>
/// The features that are reached from the corners beside the pile, the most important first. Those that find no place
/// there stand on the sheet behind "More".
/// </summary>
public static class CornerButtons
{
    /// <summary>Two in each upper corner.</summary>
    public const int Places = 4;

    static readonly List<(int Order, FeatureButton Button)> features = [];

    static CornerButtons() => Statics.OnReset(features.Clear);

    /// <summary>Some button was added or taken away.</summary>
    public static event Action? Changed;

    /// <summary>In the order of their importance; a feature that is never open has no button at all.</summary>
    public static IEnumerable<FeatureButton> All => features.Select(static entry => entry.Button);

    public static void Add(int order, FeatureButton button)
    {
        var place = features.FindIndex(entry => entry.Order > order);
        features.Insert(place < 0 ? features.Count : place, (order, button));
        Changed?.Invoke();
    }

    public static void Remove(FeatureButton button)
    {
        features.RemoveAll(entry => entry.Button == button);
        Changed?.Invoke();
    }
}
