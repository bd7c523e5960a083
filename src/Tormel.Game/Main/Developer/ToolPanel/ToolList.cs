namespace Tormel.Game.Main.Developer.ToolPanel;

/// <summary>All tools by category, with the ones used last on top, and a line to look for one.</summary>
sealed class ToolList : Panel
{
    const int RecentCount = 6;

    /// <summary>Names of the tools used last, apart from each other by ";".</summary>
    static readonly Saved<string> recent = new("Tormel.Developer.RecentTools", "");

    readonly IReadOnlyList<IGrouping<string, DebugOption>> categories = DebugOptions.Find();
    readonly Column list = new()
    {
        Along = Align.Start,
        Across = Align.Stretch,
        Spacing = 20,
        Padding = new(16, 0, 24, 40),
    };
    readonly InputField search = new() { MaxSize = 36, Hint = "Look for a tool" };
    DebugOption? first;

    public ToolList(Action close)
    {
        (Along, Across, Spacing, Padding) = (Align.Start, Align.Stretch, 20, new(12, 24, 4, 0));
        var header = Kit.Row(
            search.High(84).Growing(),
            Kit.Button(close, UiButtonStyle.Light, Kit.Icon("close", 36)).Sized(84, 84)
        );
        header.Padding = new(16, 0, 24, 0);
        this.Put(header, new ScrollView(list).Growing());
        search.Changed += _ => Fill();
        search.Submitted += _ => UseFirst();
        Fill();
    }

    /// <summary>Typing looks for a tool at once.</summary>
    public void Start() => Host.Current.Interface.Focus.Set(search);

    void Fill()
    {
        foreach (var old in list.Children.ToArray())
            old.Destroy();
        first = null;
        if (search.Text.Length == 0)
            Add("Used last", Recent());
        foreach (var category in categories)
            Add(category.Key, category.Where(option => Fits(option, search.Text)));
    }

    void Add(string category, IEnumerable<DebugOption> options)
    {
        var all = options.ToArray();
        if (all.Length == 0)
            return;
        first ??= all.FirstOrDefault(static option => option.IsAction);
        if (list.Children.Count > 0)
            list.Put(Kit.Gap(8));
        list.Put(Kit.Text(category, new(36, FontWeight.Black, Tones.Accent)));
        foreach (var option in all)
            if (!option.IsAction)
                list.Put(new ValueRow(option, () => Remember(option)));
        var buttons = new Grid(2) { Spacing = 16, RowSpacing = 14 };
        foreach (var option in all)
            if (option.IsAction)
                buttons.Put(ActionButton(option));
        if (buttons.Children.Count > 0)
            list.Put(buttons);
    }

    UiButton ActionButton(DebugOption option)
    {
        var name = Kit.Text(option.Name, new(32, FontWeight.Bold, Tones.Ink));
        return Kit.Button(() => Use(option), UiButtonStyle.Light, name).High(88);
    }

    void Use(DebugOption option)
    {
        Remember(option);
        option.Run();
    }

    void UseFirst()
    {
        if (search.Text.Length > 0 && first != null)
            Use(first);
    }

    IEnumerable<DebugOption> Recent()
    {
        var names = recent.Value.Split(';');
        return categories
            .SelectMany(static category => category)
            .Where(option => names.Contains(KeyOf(option)))
            .OrderBy(option => Array.IndexOf(names, KeyOf(option)));
    }

    static void Remember(DebugOption option)
    {
        var key = KeyOf(option);
        var others = recent.Value.Split(';').Where(name => name != key && name.Length > 0);
        recent.Value = string.Join(';', others.Prepend(key).Take(RecentCount));
    }

    static string KeyOf(DebugOption option) => $"{option.Category}/{option.Name}";

    /// <summary>Each word of the search is in the tool's name or category. "startauto" finds "Start Auto Play", too.</summary>
    static bool Fits(DebugOption option, string search)
    {
        var name = KeyOf(option).Replace(" ", "");
        return search
            .Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .All(word => name.Contains(word, StringComparison.OrdinalIgnoreCase));
    }
}
