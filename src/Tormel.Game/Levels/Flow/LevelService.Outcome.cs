using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Levels.Saving;

namespace Tormel.Game.Levels.Flow;

/// <summary>
/// Won, lost, or going on. It is decided between two steps: all features hear of it in the same one, in their order. A level
/// isn't lost before everything that is at work on its pile has come to rest.
/// </summary>
public static partial class LevelService
{
    static int atWork;

    /// <summary>A lost level goes on: what was saved of it is gone by then. Listeners go with the running game.</summary>
    public static event Action? WentOn;

    /// <summary>Does something to the pile in a while.</summary>
    public static void Later(double seconds, Action act, bool unscaled = false)
    {
        atWork++;
        Scope.After(
            seconds,
            () =>
            {
                atWork--;
                act();
            },
            unscaled: unscaled
        );
    }

    internal static void Win() => Scope.After(0, static () => Game.isLevelComplete = true);

    /// <summary>Blocks take no taps until it is sure.</summary>
    /// <param name="isLost">Asked again when the pile has come to rest.</param>
    public static void LoseIf(Func<bool> isLost) => Lose(isLost).FireAndForget();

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

    static async Task Lose(Func<bool> isLost)
    {
        using var wait = TapLock.In(Scope);
        await Scope.NextStep();
        await Scope.Until(static () => atWork == 0);
        if (isLost() && !Game.isLevelComplete && BlockService.BlockGroup.Count > 0)
            Game.isLevelFailed = true;
    }
}
