using Tormel.Game.Base.App;
using Tormel.Game.Blocks.Levels;

namespace Tormel.Game.Features.League.Week;

/// <summary>
/// The league's weeks, and who takes part. A week begins on Saturday at three in the morning, where the player is, and
/// lasts seven days.
/// </summary>
public static class LeaderboardService
{
    const int FirstHour = 3;

    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>The player takes part, and the week isn't over.</summary>
    public static bool IsRunning() => Game.isLeaderboardInitialized && !IsEnd();

    public static bool IsEnd()
    {
        if (!Game.hasLeaderboardStartTime)
            return false;
        var (start, now) = (Game.leaderboardStartTime.Value, Host.Current.Clock.Now);
        // A week that lies further ahead than the next one was begun by a clock that has been set back since.
        return start.AddDays(7) <= now || start > now.AddDays(7);
    }

    /// <summary>On a Saturday before three it lies a little ahead.</summary>
    public static DateTime GetWeekStartDateTime() =>
        GetLastDateForDay(Host.Current.Clock.Now.Date, DayOfWeek.Saturday).AddHours(FirstHour);

    /// <summary>The last such day up to the date, itself included.</summary>
    public static DateTime GetLastDateForDay(DateTime date, DayOfWeek weekday) =>
        date.AddDays(-((int)date.DayOfWeek - (int)weekday).Mod(7));

    /// <summary>How long the week still runs; nothing when it is over.</summary>
    public static TimeSpan GetTimeLeft()
    {
        var length = TimeSpan.FromDays(Configs.Leaderboard.LeaderboardDurationDays);
        if (!Game.hasLeaderboardStartTime)
            return length;
        var clock = Host.Current.Clock;
        var left = clock.ToUtc(Game.leaderboardStartTime.Value + length) - clock.UtcNow;
        return left > TimeSpan.Zero ? left : TimeSpan.Zero;
    }

    /// <summary>Lets the player in as soon as enough levels are won or sessions played.</summary>
    public static void UpdateLeaderboardUnlockStatus()
    {
        if (Game.isLeaderboardInitialized || !IsUnlocked())
            return;
        if (Game.isLeaderboardIntroPopupSeen)
            Game.isLeaderboardInitialized = true;
        else
            Game.isLeaderboardReadyToInitialize = true;
    }

    /// <summary>The league is open to the player.</summary>
    public static bool IsUnlocked()
    {
        var config = Configs.Leaderboard;
        return config.Enabled
            && (
                Unlocks.Reached(config.UnlockLevel)
                || CorvaneService.Instance.SessionsService?.TotalSessions >= config.UnlockSession
            );
    }

    public static LeaderboardLeagueSpesification GetLeagueSpecification(
        LeaderboardLeagueType league
    ) =>
        Configs.Leaderboard.LeagueSpecifications.FirstOrDefault(look => look.LeagueType == league)
        ?? throw new NotSupportedException($"Couldn't find a league with id {league}");

    /// <summary>What a league asks for; nothing at all for one that isn't in the tuning.</summary>
    public static LeaderboardLeagueAttributes GetAttributes(LeaderboardLeagueType league) =>
        Configs.Leaderboard.LeaderboardLeagueAttributes.FirstOrDefault(one =>
            one.LeagueType == league
        ) ?? new(league, default, 0, default, default, 0);

    /// <summary>The places that a list of so many rows shows, with the player's in its middle.</summary>
    public static List<int> GetRanks(int currentRank, int rowCount)
    {
        var half = GetPlayerIndex(rowCount);
        return [.. Enumerable.Range(currentRank - half, 2 * half + 1)];
    }

    public static int GetPlayerIndex(int rowCount) => (rowCount - 1) / 2;
}
