using Tormel.Game.Base.App;
using Tormel.Game.Blocks.Levels.Saving;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;

namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>
/// Won, lost, or going on. It is decided between two steps: all features hear of it in the same one, in their order. A level
/// isn't lost before everything that is at work on its pile has come to rest.
/// </summary>
public static partial class LevelService
{
    static readonly List<Func<bool>> losses = [];
    static readonly List<Action> atWork = [];
    static bool isWinning;

    /// <summary>A lost level goes on: what was saved of it is gone by then. Listeners go with the running game.</summary>
    public static event Action? WentOn;

    /// <summary>Neither won nor lost, and neither is about to be.</summary>
    public static bool IsOpen =>
        Game is { isLevelComplete: false, isLevelFailed: false } && !isWinning && losses.Count == 0;

    /// <summary>Something was begun that changes the pile a while later, such as a tool.</summary>
    internal static bool IsAtWork => atWork.Count > 0;

    /// <summary>Nothing changes the pile any more, and nothing is open that may bring what is missing.</summary>
    static bool IsAtRest =>
        !IsAtWork
        && PlayedMode is not { IsAtWork: true }
        && !ModalService.Instance.HasAnyModalUi
        && !CorvaneService.Instance.AppPausedService.IsShowingAd;

    /// <summary>Does something to the pile in a while.</summary>
    public static void Later(double seconds, Action act, bool unscaled = false)
    {
        atWork.Add(act);
        Scope.After(
            seconds,
            () =>
            {
                atWork.Remove(act);
                act();
            },
            unscaled: unscaled
        );
    }

    /// <summary>
    /// The player closes the game or goes elsewhere: a tool that they have paid for does the rest of its work at once.
    /// </summary>
    /// <param name="keepsOne">One block stays in any case: the level isn't won before the player is back.</param>
    /// <returns>False when nothing was at work.</returns>
    internal static bool FinishWork(bool keepsOne = false)
    {
        if (!IsMainTrack || Game.isLevelComplete || !IsAtWork)
            return false;
        var last = BlockService.BlockGroup.FirstOrDefault();
        var left = atWork.ToArray();
        atWork.Clear();
        foreach (var act in left)
            act();
        if (keepsOne && BlockService.BlockGroup.Count == 0)
            last?.isMovedOut = false;
        return true;
    }

    /// <summary>However often it is called.</summary>
    public static void Win()
    {
        if (isWinning || Game.isLevelComplete)
            return;
        isWinning = true;
        Scope.After(0, WinNow);
    }

    /// <summary>For the end of the game, after which no step comes.</summary>
    internal static void WinNow()
    {
        isWinning = false;
        Game.isLevelComplete = true;
    }

    /// <summary>Blocks take no taps until it is sure.</summary>
    /// <param name="isLost">Asked again when the pile has come to rest.</param>
    public static void LoseIf(Func<bool> isLost)
    {
        losses.Add(isLost);
        if (losses.Count == 1)
            Lose().FireAndForget();
    }

    /// <summary>A lost level goes on, after the player has got what it was lost for.</summary>
    public static void GoOn()
    {
        Game.isLevelComplete = Game.isLevelFailed = false;
        LevelStateNotes.Take();
        WentOn?.Invoke();
        Scope.After(0, static () =>
        {
            // The last block may have left after the loss.
            if (BlockService.BlockGroup.Count == 0)
                Game.isLevelCompleteRequested = true;
        });
    }

    static async Task Lose()
    {
        using var wait = TapLock.In(Scope);
        try
        {
            // What has just arrived may set off something else.
            do
            {
                await Scope.Until(static () => IsAtRest);
                await Scope.NextStep();
            } while (!IsAtRest);
            if (
                !isWinning
                && !Game.isLevelComplete
                && BlockService.BlockGroup.Count > 0
                && losses.Exists(static isLost => isLost())
            )
                Game.isLevelFailed = true;
        }
        finally
        {
            losses.Clear();
        }
    }
}
