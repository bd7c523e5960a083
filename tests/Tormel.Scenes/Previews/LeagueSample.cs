/*
 * Builds a league screen with two tabs over made-up rivals. Build sets up what stays, and ShowPage
 * fills the content anew for each tab with a hero card and a list. Rival.At computes each record
 * from its place and page, so no data is stored, and RivalRow displays one record at a time.
 */
using Tormel.Engine.Interface.Scrolling;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Look;
using Tormel.Game.Base.Ui.Panels;
using Tormel.Game.Base.Ui.Screens;
using Tormel.Game.Base.Ui.Texts;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Scenes.Previews;

/// <summary>Shows how a screen with a long list is written: a thousand rivals below a hero card.</summary>
sealed class LeagueSample : FullScreen
{
    /// <summary>
    /// A place counted from 1. The list counts its records from 0, so the button asks for 415.
    /// </summary>
    const int Own = 416;

    protected override string Title => "League";

    protected override void Build()
    {
        Corner(new Chip("trophy", 36, 88));
        Tabs(new(ShowPage, ("calendar", "This week"), ("crown", "All time")));
        Arrows();
        // Shows the first tab's content at once, before any tab is pressed.
        ShowPage(0);
    }

    void ShowPage(int page)
    {
        // Without this the new page would be added below the old one.
        Clear();
        var rivals = new CellColumn<Rival, RivalRow>(() => new(), (row, rival) => row.Show(rival))
        {
            CellHeight = 132,
            Spacing = new(0, 20),
            Records = [.. Enumerable.Range(1, 1000).Select(place => Rival.At(place, page))],
        };
        Add(
            new HeroPanel(
                new Eyebrow("2 days left"),
                Text("Silver league", UiLabelStyle.HeroTitle),
                Text($"You are number {Own}", UiLabelStyle.Copy),
                Button("Find me", () => rivals.ShowRecord(Own - 1)).Sized(400, 124)
            )
            {
                Picture = "mascot",
            },
            rivals
        );
    }

    readonly record struct Rival(int Place, string Name, int Points)
    {
        static readonly string[] names = ["Mika", "Noor", "Ada", "Tomasz", "Lin", "Yara", "Otto"];

        /// <summary>
        /// Place 1 on page 0 gives Noor with 89,917 points, and place 1000 still has 7,000. Page 1
        /// moves the names on by one and doubles the points.
        /// </summary>
        public static Rival At(int place, int page) =>
            new(place, names[(place + page) % names.Length], (page + 1) * (90_000 - 83 * place));
    }

    sealed class RivalRow : Panel
    {
        readonly UiLabel place = Number("").Wide(130);
        readonly UiLabel name = CardTitle("");
        readonly UiLabel points = Text("", UiLabelStyle.SmallNumber);

        public RivalRow() => this.Put(Row(place, name.Growing(), Icon("trophy", 48), points));

        public void Show(Rival rival)
        {
            place.Text = Grouped(rival.Place);
            name.Text = rival.Name;
            // Both tones are set, because a row can be filled again with another rival and would
            // otherwise keep the accent.
            name.Tone = rival.Place == Own ? Tones.Accent : Tones.Ink;
            points.Text = Grouped(rival.Points);
        }
    }
}
