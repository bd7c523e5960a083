using Tormel.Game.Builder.Input;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Stage;

namespace Tormel.Game.Builder.Entry;

/// <summary>
/// All that opens by itself in the builder: one thing at a time, the first in order that can, while the player looks at the
/// board with empty hands. Orders: 10 what is new on the board, 20 results and prizes, 30 portraits, 40 the way on
/// to another board, 50 offers.
/// </summary>
public static class BoardOpeners
{
    /// <summary>Seconds for which the board must have been free. So nothing follows on the heels of the last popup.</summary>
    const double Pause = 0.3;

    static readonly List<(int Order, Func<bool> CanOpen, Action Open)> openers = [];
    static double busyAt;

    static BoardOpeners() => Statics.OnReset(openers.Clear);

    /// <summary>For features of the builder, which begin anew with each visit.</summary>
    /// <param name="canOpen">
    /// True until it has opened. Nobody knows when its turn comes, so what it rests on is saved: the player may leave before.
    /// </param>
    /// <param name="open">May also begin something that ends in a popup: while the board takes no touch, nothing else opens.</param>
    public static void Add(int order, Func<bool> canOpen, Action open)
    {
        var place = openers.FindIndex(other => other.Order > order);
        openers.Insert(place < 0 ? openers.Count : place, (order, canOpen, open));
    }

    /// <summary>Before the features of a visit are there.</summary>
    internal static void Begin(Scope visit)
    {
        openers.Clear();
        busyAt = Host.Current.Clock.UnscaledTime;
        visit.EveryStep(OpenNext);
    }

    static void OpenNext()
    {
        var now = Host.Current.Clock.UnscaledTime;
        if (!IsFree)
            busyAt = now;
        if (now - busyAt < Pause)
            return;
        busyAt = now;
        openers.Find(static opener => opener.CanOpen()).Open?.Invoke();
    }

    static bool IsFree =>
        PlayerAttention.IsFree
        && !Cheer.IsOn
        && !CloudSweep.IsOn
        && Contexts.sharedInstance
            is {
                brisquell:
                {
                    IsPlayed: true,
                    hasLoadedBoard: true,
                    isInputSelected: false,
                    isDraggedBoardObject: false
                },
                input: { hasBrisquellInputState: true, brisquellInputState.Value: InputState.All }
            };
}
