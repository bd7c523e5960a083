namespace Tormel.Game.Features.League.Week;

/// <summary>A week in leagues, against players that the game makes up.</summary>
[Config("Leaderboard", RemotePrefix = "Tormel_Leaderboard")]
public interface ILeaderboardConfig
{
    [Remote]
    bool Enabled { get; }

    /// <summary>First level of the main track with it, counted from 1.</summary>
    [Remote]
    int UnlockLevel { get; }

    /// <summary>Sessions after which it opens as well; this many = never.</summary>
    int UnlockSession { get; }

    /// <summary>After each level the next ranking shows the climb, whoever opens it.</summary>
    bool ShowOnEveryLevel { get; }

    /// <summary>It shows when the next league is reached.</summary>
    bool ShowOnLeagueUp { get; }

    /// <summary>Days that the count-down shows.</summary>
    int LeaderboardDurationDays { get; }

    /// <summary>How the leagues look.</summary>
    IReadOnlyList<LeaderboardLeagueSpesification> LeagueSpecifications { get; }

    /// <summary>Without effect: nobody else plays in it.</summary>
    int LeaderboardPlayerAmountPerLeague { get; }

    /// <summary>Places won and lost in the last league: from the first number to below the second.</summary>
    OssweekEndlessLeagueAttribute LeaderboardEndlessLeagueAttribute { get; }

    /// <summary>
    /// What each league asks for; the moves must rise from league to league, since they are not counted anew.
    /// </summary>
    IReadOnlyList<LeaderboardLeagueAttributes> LeaderboardLeagueAttributes { get; }
}
