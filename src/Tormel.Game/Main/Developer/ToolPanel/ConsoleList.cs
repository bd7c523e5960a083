namespace Tormel.Game.Main.Developer.ToolPanel;

/// <summary>The log as it is written. Problems stand out, and can be looked at alone.</summary>
sealed class ConsoleList : Panel
{
    const int Lines = 60;
    const int LongestWord = 36;
    const double RefreshSeconds = 0.25;

    readonly Scope scope = Host.Current.Scope.Child("console");
    readonly Column list = new()
    {
        Along = Align.Start,
        Across = Align.Stretch,
        Spacing = 10,
        Padding = new(0, 0, 24, 40),
    };
    readonly ScrollView scroll;
    int seen = -1;
    bool onlyProblems;

    public ConsoleList()
    {
        (Along, Across, Spacing, Padding) = (Align.Start, Align.Stretch, 20, new(28, 24, 4, 0));
        scroll = new ScrollView(list).Growing();
        var header = Kit.Row(
            Kit.Text("Log", new(40, FontWeight.Black, Tones.Ink)).Growing(),
            Command("Problems", () => Only(!onlyProblems)),
            Command("Copy", new ExtraCheats().CopyLogs),
            Command("Clear", ConsoleLog.Instance.Clear)
        );
        header.Padding = new(0, 0, 24, 0);
        this.Put(header.High(84), scroll);
        Refresh();
    }

    static UiButton Command(string name, Action click) =>
        Kit.Button(click, UiButtonStyle.Light, Kit.Text(name, new(30, FontWeight.Bold, Tones.Ink)))
            .Sized(180, 76);

    void Only(bool problems)
    {
        onlyProblems = problems;
        seen = -1;
    }

    void Refresh()
    {
        var log = ConsoleLog.Instance;
        if (seen != log.Version)
        {
            seen = log.Version;
            Fill(log.Entries);
        }
        scope.After(RefreshSeconds, Refresh, unscaled: true);
    }

    /// <summary>The newest line stands on top.</summary>
    void Fill(IEnumerable<ConsoleLog.Entry> entries)
    {
        foreach (var old in list.Children.ToArray())
            old.Destroy();
        foreach (
            var entry in entries
                .Where(entry => !onlyProblems || entry.Level != LogLevel.Info)
                .Reverse()
                .Take(Lines)
        )
            list.Put(Line(entry));
    }

    static UiLabel Line(ConsoleLog.Entry entry)
    {
        var count = entry.Count > 1 ? $"({entry.Count}) " : "";
        var tone = entry.Level switch
        {
            LogLevel.Error => Tones.Warning,
            LogLevel.Warn => Tones.Accent,
            _ => Tones.Ink2,
        };
        var line = Kit.Text("", new(28, FontWeight.Bold, tone));
        var text = count + string.Join(' ', entry.Message.Split(' ').SelectMany(Parts));
        // What is in the log is no text key.
        line.Source = () => text;
        line.Wraps = true;
        return line;
    }

    /// <summary>A path or a type's name would make the whole line small.</summary>
    static IEnumerable<string> Parts(string word) =>
        word.Chunk(LongestWord).Select(static letters => new string(letters)).DefaultIfEmpty("");

    protected override void Destroyed()
    {
        base.Destroyed();
        scope.End();
    }
}
