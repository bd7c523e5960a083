namespace Tormel.Game.Base.Ui.Attention;

/// <summary>
/// Lets the badges and new tools on the screen move one after another, once each. Then all of them rest. Who joins
/// meanwhile has a turn, too.
/// </summary>
static class BadgeTurns
{
    /// <summary>A new level comes first.</summary>
    const float Pause = 1;
    const float RoundTime = 1.7f;

    static readonly List<TurnTaking> badges = [];
    static readonly HashSet<TurnTaking> moved = [];
    static Timeline? turns;
    static bool isOpen;

    static BadgeTurns() =>
        Statics.OnReset(static () =>
        {
            badges.Clear();
            moved.Clear();
            (turns, isOpen) = (null, false);
        });

    public static void Join(TurnTaking badge)
    {
        if (badges.Contains(badge))
            return;
        var place = badges.FindIndex(other => other.Order > badge.Order);
        badges.Insert(place < 0 ? badges.Count : place, badge);
        if (isOpen && turns is not { IsRunning: true })
            GoOn(Pause);
    }

    public static void Leave(TurnTaking badge) => badges.Remove(badge);

    public static void Begin()
    {
        End();
        moved.Clear();
        isOpen = true;
        GoOn(Pause);
    }

    public static void End()
    {
        isOpen = false;
        turns?.Stop();
        foreach (var badge in badges)
            badge.Rest();
    }

    static void GoOn(float pause)
    {
        turns = Timeline.In(Host.Current.Scope).Wait(pause).OnComplete(MoveNext);
        turns.Unscaled = true;
    }

    static void MoveNext()
    {
        if (badges.Find(static badge => !moved.Contains(badge)) is not { } next)
            return;
        moved.Add(next);
        next.Move();
        GoOn(RoundTime);
    }
}
