namespace Tormel.Game.Ui.Attention;

/// <summary>Lets the badges and new tools on the screen move one after another, once each. Then all of them rest.</summary>
static class BadgeTurns
{
    /// <summary>A new level comes first.</summary>
    const float Pause = 1;
    const float RoundTime = 1.7f;

    static readonly List<TurnTaking> badges = [];
    static Timeline? turns;

    static BadgeTurns() => Statics.OnReset(badges.Clear);

    public static void Join(TurnTaking badge)
    {
        if (badges.Contains(badge))
            return;
        var place = badges.FindIndex(other => other.Order > badge.Order);
        badges.Insert(place < 0 ? badges.Count : place, badge);
    }

    public static void Leave(TurnTaking badge) => badges.Remove(badge);

    public static void Begin()
    {
        End();
        turns = Timeline.In(Host.Current.Scope).Wait(Pause);
        turns.Unscaled = true;
        foreach (var badge in badges)
            turns.Then(badge.Move).Wait(RoundTime);
    }

    public static void End()
    {
        turns?.Stop();
        foreach (var badge in badges)
            badge.Rest();
    }
}
