using Tormel.Game.Base.Developer;
using Tormel.Game.Features.Challenges.Daily;

namespace Tormel.Game.Features.Challenges.DailyRace;

public sealed class DailyRaceCheats : ICorvaneDebugOption
{
    static GameContext Game => Contexts.sharedInstance.game;

    public void FastForward1Hour()
    {
        if (Game.hasDailyRaceStartTime)
            Game.ReplaceDailyRaceStartTime(Game.dailyRaceStartTime.Value.AddHours(-1));
        DailyRaceService.UpdateDailyRaceStatus();
    }

    public void AlmostWinDailyRace() =>
        DailyRaceService.Player.ReplaceDailyRaceMilestone(DailyRaceService.GetGoalLevels() - 2);

    /// <summary>Another race can begin, also today.</summary>
    public void ResetDailyRaceStatus()
    {
        DailyRaceSaves.Raced[DailyChallengeService.KeyOf(Host.Current.Clock.UtcNow)] = false;
        Game.ReplaceDailyRaceStatus(DailyRaceStatus.None);
    }
}
