/*
 * Debug options that push the daily race along without waiting or playing.
 */
using Tormel.Game.Base.Developer;
using Tormel.Game.Base.Time;

namespace Tormel.Game.Features.Challenges.DailyRace;

public sealed class DailyRaceCheats : ICorvaneDebugOption
{
    static GameContext Game => Contexts.sharedInstance.game;

    public void FastForward1Hour()
    {
        // An earlier start means that more time has passed: the end comes nearer and the rivals
        // move on.
        if (Game.hasDailyRaceStartTime)
            Game.ReplaceDailyRaceStartTime(Game.dailyRaceStartTime.Value.AddHours(-1));
        DailyRaceService.UpdateDailyRaceStatus();
    }

    /// <summary>
    /// With a goal of 10 the player then has 8. Ranks are only sorted again at the next status
    /// update.
    /// </summary>
    public void AlmostWinDailyRace() =>
        DailyRaceService.Player.ReplaceDailyRaceMilestone(DailyRaceService.GetGoalLevels() - 2);

    /// <summary>Another race can begin, also today.</summary>
    public void ResetDailyRaceStatus()
    {
        // A race counted for today would still block the start, even with the status at None.
        DailyUses.Forget(DailyRaceService.Use);
        Game.ReplaceDailyRaceStatus(DailyRaceStatus.None);
    }
}
