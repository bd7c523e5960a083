namespace Tormel.Game.Blocks.Interface;

/// <summary>
/// What a level can be lost by, and whatever else is counted in it. In a wide window it begins where the level's name ends, in a
/// narrow one it stands below: what is put into it needs no place of its own.
/// </summary>
public sealed class LimitRow : Row
{
    const float Gap = 60;

    /// <summary>Behind short names it always begins at the same place.</summary>
    const float Nearest = 300;

    /// <summary>From the middle of the first button.</summary>
    const float ButtonRoom = 68;

    readonly UiLabel title;
    string? placedFor;

    public LimitRow(UiLabel title, params ReadOnlySpan<Element> parts)
    {
        this.title = title;
        Spacing = 20;
        this.Put(parts);
        Add(new Following());
    }

    /// <summary>Many things in it get smaller before they reach the buttons in the corner.</summary>
    void Fit()
    {
        var room = Spots.Restart.Wide.X - ButtonRoom - AnchoredPosition.X;
        var scale = WindowForm.IsWide && Size.X > room ? room / Size.X : 1;
        // Whatever is set is drawn anew.
        if (LocalScale.X != scale)
            LocalScale = new(scale);
    }

    void Place()
    {
        placedFor = title.Text;
        var end = Math.Min(title.FullWidth, title.Size.X) / 2;
        (Spots.Limit with { Wide = new(Math.Max(Nearest, end + Gap), 84) }).Place(this);
    }

    sealed class Following : Behaviour
    {
        LimitRow Row => (LimitRow)Node;

        protected override void OnCreate()
        {
            Host.Current.Screen.Resized += Row.Place;
            Row.Place();
        }

        protected override void OnUpdate()
        {
            if (!ReferenceEquals(Row.placedFor, Row.title.Text))
                Row.Place();
            Row.Fit();
        }

        protected override void OnDestroy() => Host.Current.Screen.Resized -= Row.Place;
    }
}
