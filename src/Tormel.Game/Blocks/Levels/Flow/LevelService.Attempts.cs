using Tormel.Game.Blocks.Levels.Saving;

namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>The one moment at which an attempt is over.</summary>
public static partial class LevelService
{
    static bool isBegun;
    static bool isGivenUp;

    /// <summary>
    /// The present attempt is over, at whatever kind of level. What was saved of a level that is won, lost or begun anew is
    /// forgotten by then, every <see cref="LevelRecord{T}"/> too. Listeners go with the running game.
    /// </summary>
    public static event Action<AttemptEnd>? AttemptOver;

    /// <summary>Whoever begins a level anew says so first; wins and losses are seen by themselves.</summary>
    public static void EndAttempt(AttemptEnd how)
    {
        isGivenUp = how == AttemptEnd.BegunAnew;
        if (how != AttemptEnd.Left)
            ForgetAttempt();
        AttemptOver?.Invoke(how);
    }

    /// <summary>Builds a level in the place of one that was cleaned up. Modes do only this, for they count for themselves.</summary>
    internal static void Build(Action build)
    {
        build();
        isBegun = true;
        Game.levelProvider.Value.OnLevelStart(CurrentLevel);
    }

    internal static void ForgetListeners()
    {
        AttemptOver = null;
        WentOn = null;
    }

    static void LeaveAttempt()
    {
        // What happened between the wish and the new start may have been saved once more.
        if (isGivenUp)
            ForgetAttempt();
        else if (isBegun && !Game.isLevelComplete && !Game.isLevelFailed)
            EndAttempt(AttemptEnd.Left);
        isBegun = isGivenUp = false;
    }

    static void ForgetAttempt()
    {
        if (Game.hasLevelStateSave)
            Game.RemoveLevelStateSave();
        if (!IsMainTrack || !Game.hasCurrentLevelMetaData)
            return;
        var level = Game.currentLevelMetaData.Level;
        LevelStateSaveService.Reset(level);
        LevelRecords.Forget(level);
    }
}
