namespace Tormel.Game.Blocks.Levels.Openers;

/// <summary>
/// All that opens by itself on the main track: one thing at a time, while nothing else has the player's attention. What
/// explains the level opens with it in any case, one after the other. Else one opens: whoever has waited longest, or of those the
/// first in order. The others ask again at the next level, or in the middle of one with <see cref="Opener.Ask"/>. Orders: 10
/// explanations of the level, 20 results that are owed, 21 that of the daily race, 22 the gift of the day, 25 a new season, 30 first
/// introductions, 40 offers of modes, 50 the daily race, 60 offers of challenges. What may come every day has one for itself.
/// </summary>
public static class LevelOpeners
{
    const int Explains = 10;

    /// <summary>Seconds after which something that was let in is surely there.</summary>
    const double OpeningTime = 0.1;

    /// <summary>
    /// At how many levels something of an order has let others go first. It is saved for those who play one level at a sitting: the gift
    /// of the day would be all that they ever see.
    /// </summary>
    static readonly PerLevel<int> waited = new("Tormel.Openers.Waited.");

    static readonly List<Opener> openers = [];
    static double takenUntil;
    static bool isOpening;
    static bool waitsForNextLevel;

    /// <summary>How much has opened since the game began.</summary>
    static int opened;

    static LevelOpeners() => Statics.OnReset(Clear);

    static Contexts Contexts => Contexts.sharedInstance;

    /// <param name="canOpen">True until it has opened: nobody knows when its turn comes.</param>
    public static Opener Add(int order, Func<bool> canOpen, Action open)
    {
        var opener = new Opener(order, canOpen, open);
        var place = openers.FindIndex(other => other.Order > order);
        openers.Insert(place < 0 ? openers.Count : place, opener);
        return opener;
    }

    /// <summary>Somebody has come to see this level: what doesn't explain it opens with the next one.</summary>
    public static void WaitForNextLevel() => waitsForNextLevel = true;

    /// <summary>Whether a count that may jump has passed a multiple of the step.</summary>
    public static bool Crossed(int before, int after, int step) =>
        step > 0 && after / step > before / step;

    internal static async Task OpenWithLevel()
    {
        var waits = waitsForNextLevel;
        waitsForNextLevel = false;
        // The blocks of the last level still count as complete in this step.
        await LevelService.Scope.NextStep();
        var before = opened;
        // What was promised in the last one.
        OpenUrgent();
        await Turn();
        var asked = opened;
        foreach (var opener in openers.FindAll(static opener => opener.Order <= Explains))
            if (opener.CanOpen)
            {
                Open(opener);
                await Turn();
            }
        // After what was asked for meanwhile, such as the gift of the day, only that comes which had to wait before.
        if (opened == asked && !waits)
            OpenNews(leastWait: asked == before ? 0 : 1);
    }

    /// <param name="leastWait">Levels at which it must have let others go first.</param>
    static void OpenNews(int leastWait)
    {
        var ready = openers.FindAll(static opener => opener.Order > Explains && opener.CanOpen);
        var next = ready
            .Where(opener => waited[opener.Order] >= leastWait)
            .MaxBy(static opener => waited[opener.Order]);
        foreach (var order in ready.Select(static opener => opener.Order).Distinct())
            waited[order]++;
        Open(next);
    }

    static void Open(Opener? opener)
    {
        if (opener == null)
            return;
        opened++;
        waited.Delete(opener.Order);
        opener.Open();
    }

    internal static void Clear()
    {
        openers.Clear();
        (takenUntil, isOpening, opened, waitsForNextLevel) = (0, false, 0, false);
    }

    internal static void OpenUrgent()
    {
        if (!isOpening)
            OpenAll().FireAndForget();

        static async Task OpenAll()
        {
            isOpening = true;
            try
            {
                while (openers.Exists(static opener => opener.IsUrgent))
                {
                    await Turn();
                    Open(openers.Find(static opener => opener.IsUrgent));
                }
            }
            finally
            {
                isOpening = false;
                openers.ForEach(static opener => opener.Forget());
            }
        }
    }

    /// <summary>
    /// Waits for the player's attention, and takes it. Between two popups, or on the way elsewhere, it is free for one step.
    /// </summary>
    static async Task Turn()
    {
        var level = LevelService.Scope;
        do
        {
            await level.Until(IsFree);
            await level.NextStep();
        } while (!IsFree());
        takenUntil = Host.Current.Clock.UnscaledTime + OpeningTime;
    }

    static bool IsFree() =>
        Host.Current.Clock.UnscaledTime >= takenUntil
        && LevelService.IsMainTrack
        && LevelService.IsOpen
        && Contexts.game is { isAllFadeInComplete: true, isLevelCompleteRequested: false }
        && !Contexts.brisquell.isBrisquellGameActive
        && PlayerAttention.IsFree;
}
