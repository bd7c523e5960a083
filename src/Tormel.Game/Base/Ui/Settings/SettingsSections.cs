namespace Tormel.Game.Base.Ui.Settings;

/// <summary>Rows that features add to the settings screen. They are made anew at each opening.</summary>
public static class SettingsSections
{
    static readonly List<Func<Element?>> sections = [];

    static SettingsSections() => Statics.OnReset(sections.Clear);

    /// <param name="make">May answer null when there is nothing to set just now.</param>
    public static void Add(Func<Element?> make) => sections.Add(make);

    internal static IEnumerable<Element> Make() =>
        sections.Select(static make => make()).OfType<Element>();
}
