/*
 * Decides whether a season may begin now and, if so, gives it dates, countdown and the active
 * flag, then saves it. SeasonFeature calls Try for each season marked with TryStartBattlePass; a
 * refused one stays unchanged and can be tried again. FindStart sets the beginning, IsOpen checks
 * the calendar.
 */
using Tormel.Game.Blocks.Levels;

namespace Tormel.Game.Features.BattlePass.Season;

/// <summary>Begins a season for the player, once, if its time has come and no other is on.</summary>
static class SeasonStart
{
    static DateTime Now => Host.Current.Clock.UtcNow;

    public static void Try(BattlePassEntity pass)
    {
        var config = pass.battlePassConfig.Value;
        // An end date, also one loaded from the store, means that the season has begun before.
        if (
            !config.BattlePassEnabled
            || pass.hasBattlePassPlayerEndDate
            || !Unlocks.Reached(config.BattlePassStartLevel)
            || BattlePassService.Current != null
            || !IsOpen(config)
        )
            return;
        var duration = BattlePassService.GetDuration(pass);
        var start = FindStart(pass);
        pass.ReplaceBattlePassPlayerStartDate(SecondsOf(start));
        pass.ReplaceBattlePassPlayerEndDate(SecondsOf(start + duration));
        pass.ReplaceBattlePassCountdown((start + duration - Now).TotalSeconds);
        // Assigned from right to left, so the first activation is marked before the season becomes
        // active. Dates come earlier because Reminders reads them on activation, and Save later
        // because it stores the active flag for the next launch.
        pass.isBattlePassActive = pass.isBattlePassFirstActivation = true;
        pass.Save();
        BattlePassSaves.Running.Value = pass.battlePassId.Value;
        Tracking.Instance.TrackBattlePassMain(
            config,
            SecondsOf(Now),
            (int)duration.TotalHours,
            end: -1,
            "start"
        );
        Tracking.Instance.TrackRewardStageOnNewLevelUnlock(config, 0);
    }

    /// <summary>Now, or when the present round began where all players share a timer.</summary>
    static DateTime FindStart(BattlePassEntity pass)
    {
        if (!pass.hasBattlePassUniversalTimerEpoch)
            return Now;
        var elapsed = (Now - pass.battlePassUniversalTimerEpoch.Value).TotalSeconds;
        if (elapsed < 0)
        {
            Log.Error("BattlePass: UniversalTimerEpoch cannot be in the future");
            return Now;
        }
        var config = pass.battlePassConfig.Value;
        // With an epoch 10 days ago and rounds of 3 days, the remainder is 1 day: the round began
        // yesterday and 2 days are left. With ActiveUntilEndDate the start is the epoch itself.
        return Now.AddSeconds(
            -(config.ActiveUntilEndDate ? elapsed : elapsed % config.DurationSeconds)
        );
    }

    /// <summary>Whether a season can begin today, where the player is.</summary>
    static bool IsOpen(IBattlePassConfig config)
    {
        if (!config.HasLimitedDateRange)
            return true;
        // Start is null for a yearly "03/15" too, so the year must have been added before.
        if (config.Start is not { } start)
            Log.Warn($"Unable to parse BattlePass start date{config.StartDate}");
        else if (config.End is not { } end)
            Log.Warn($"Unable to parse BattlePass End date{config.EndDate}");
        else if (start > end)
            Log.Error($"The season {config.EventId} ends before it begins");
        else
            return start <= Host.Current.Clock.Today && Host.Current.Clock.Today < end;
        return false;
    }

    /// <summary>
    /// Cuts off fractions, so saved dates are whole seconds.
    /// </summary>
    static long SecondsOf(DateTime time) => (long)(time - DateTime.UnixEpoch).TotalSeconds;
}
