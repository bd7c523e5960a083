namespace Tormel.Game.Builder.Stage;

/// <summary>
/// Buttons that parts of the builder put beside the board while it is open:
/// <c>HudButtons.Add(20, new("gift", "Camps", Open))</c> in a system's Initialize, the lowest order on top.
/// </summary>
public static class HudButtons
{
    static readonly List<(int Order, HudButton Button)> buttons = [];

    static HudButtons() => Statics.OnReset(Clear);

    public static IEnumerable<HudButton> All => buttons.Select(static entry => entry.Button);

    public static void Add(int order, HudButton button)
    {
        var place = buttons.FindIndex(entry => entry.Order > order);
        buttons.Insert(place < 0 ? buttons.Count : place, (order, button));
    }

    /// <summary>They go with the visit.</summary>
    internal static void Clear() => buttons.Clear();
}
