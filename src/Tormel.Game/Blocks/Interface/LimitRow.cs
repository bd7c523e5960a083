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

    readonly UiLabel title;
    string? placedFor;

    public LimitRow(UiLabel title, params ReadOnlySpan<Element> parts)
    {
        this.title = title;
        Spacing = 20;
        this.Put(parts);
        Add(new Following());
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
        }

        protected override void OnDestroy() => Host.Current.Screen.Resized -= Row.Place;
    }
}
