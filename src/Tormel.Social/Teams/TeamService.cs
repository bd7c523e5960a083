/*
 * Sends each team request through Ask, which posts it with SocialRequests and turns an error into
 * a log line and a TeamOperationException. Creating, joining and leaving raise their events only
 * after Ask has returned, so a failed request raises none. An answer may succeed without data:
 * single teams then come back as null, lists as empty. Team and TeamManager build on these methods
 * and catch the exception for the screens.
 */
using Tormel.Engine;
using Tormel.Game.Base.Analytics;
using Tormel.Social.Profiles;

namespace Tormel.Social.Teams;

/// <summary>
/// Everything about teams that the server can be asked for. Who may do what, only the server knows: what it refuses
/// fails with a <see cref="TeamOperationException"/>.
/// </summary>
public static class TeamService
{
    /// <summary>
    /// An explicit static constructor runs before the first use of the class, so the reset is
    /// registered before anybody can subscribe. The reset drops all subscribers; who still wants to
    /// listen must subscribe again.
    /// </summary>
    static TeamService() =>
        Statics.OnReset(static () => OnTeamJoined = OnTeamLeft = OnTeamCreated = null);

    public static event Action? OnTeamJoined;
    public static event Action? OnTeamLeft;
    public static event Action? OnTeamCreated;

    /// <summary>The player with the team of the moment.</summary>
    public static Task<Player?> GetPlayerAsync() =>
        Ask<Player>(SocialPaths.Player, new PlayerRequest(), "Failed to retrieve team information");

    /// <summary>Empty for who is in none, and when nobody can tell.</summary>
    public static async Task<string> GetMyTeamIdAsync()
    {
        try
        {
            // A missing player, a player without a team and a team without an id all have to end
            // as text, never as null.
            return (await GetPlayerAsync())?.Team?.TeamId ?? "";
        }
        catch (TeamOperationException)
        {
            // Ask has already logged the reason. Other kinds of exception still reach the caller.
            return "";
        }
    }

    /// <param name="searchTerm">Empty = teams that suit the player's level.</param>
    public static async Task<List<TeamResponse>> GetTeamsAsync(string searchTerm) =>
        await Ask<List<TeamResponse>>(
            searchTerm.Length == 0 ? SocialPaths.TeamSuggest : SocialPaths.TeamSearch,
            searchTerm.Length == 0
                ? new SuggestTeamsRequest(LevelCounters.CurrentLevel.Value)
                : new SearchTeamsRequest(searchTerm),
            "Failed to retrieve teams list"
        ) ?? [];

    /// <summary>
    /// Null when the server reports no error but sends no team; TeamManager.GetTeam makes an empty
    /// Team of that.
    /// </summary>
    public static Task<TeamResponse?> GetTeamAsync(string teamId) =>
        Ask<TeamResponse>(
            SocialPaths.TeamDetail,
            new TeamRequest(teamId),
            $"Failed to retrieve team {teamId}"
        );

    /// <summary>
    /// Capacity, requiredLevel and badge are all int, so a mix-up compiles. Badge comes before
    /// description here but after it in UpdateTeamAsync and TeamSettingsRequest.
    /// </summary>
    public static async Task<TeamResponse?> CreateTeamAsync(
        string name,
        int capacity,
        int requiredLevel,
        TeamType teamType,
        int badge,
        string description
    )
    {
        var team = await Ask<TeamResponse>(
            SocialPaths.TeamCreate,
            new TeamSettingsRequest(name, capacity, requiredLevel, teamType, description, badge),
            "Failed to create team"
        );
        // Whoever creates a team is also in it, so both events follow, created first. They are
        // raised even if the answer holds no team, which TeamManager.CreateTeam then reports as an
        // exception.
        Listeners.Shield(OnTeamCreated);
        TriggerTeamJoined();
        return team;
    }

    public static async Task<TeamResponse?> JoinTeamAsync(string teamId)
    {
        var team = await Ask<TeamResponse>(
            SocialPaths.TeamJoin,
            new TeamRequest(teamId),
            $"Failed to join team {teamId}"
        );
        // Reached only without an error. The chat raises the same event by this method, so
        // listeners needn't know which way the player got in.
        TriggerTeamJoined();
        return team;
    }

    public static async Task<TeamResponse?> LeaveTeamAsync()
    {
        var team = await Ask<TeamResponse>(
            SocialPaths.TeamLeave,
            new OwnTeamRequest(),
            "Failed to leave team"
        );
        TriggerTeamLeft();
        return team;
    }

    /// <summary>
    /// All six settings go out with each call, so a caller who changes one passes the present
    /// values of the others too.
    /// </summary>
    public static Task<TeamResponse?> UpdateTeamAsync(
        string name,
        int capacity,
        int requiredLevel,
        TeamType teamType,
        string description,
        int badge
    ) =>
        Ask<TeamResponse>(
            SocialPaths.TeamUpdate,
            new TeamSettingsRequest(name, capacity, requiredLevel, teamType, description, badge),
            "Failed to update team"
        );

    /// <summary>
    /// TeamMember looks only at whether this worked and drops the team in the answer, whereas
    /// Team.KickMemberAsync takes the answer over into its own values.
    /// </summary>
    public static Task<TeamResponse?> PromoteMemberAsync(string targetSocialId) =>
        Change(SocialPaths.TeamPromote, targetSocialId, "Failed to promote team member");

    public static Task<TeamResponse?> DemoteMemberAsync(string targetSocialId) =>
        Change(SocialPaths.TeamDemote, targetSocialId, "Failed to demote team member");

    public static Task<TeamResponse?> KickMemberAsync(string targetSocialId) =>
        Change(SocialPaths.TeamKick, targetSocialId, "Failed to kick team member");

    /// <summary>Who wants to join the player's team.</summary>
    public static async Task<List<TeamMember>> GetJoinRequestsAsync() =>
        [.. (await JoinRequests(SocialPaths.TeamJoinRequests)).Select(TeamMember.FromServerModel)];

    /// <summary>The teams that the player wants to join.</summary>
    public static async Task<List<string>> GetPlayerJoinRequestsAsync() =>
        (await JoinRequests(SocialPaths.TeamPlayerJoinRequests)).ConvertAll(static own =>
            own.TeamId
        );

    /// <summary>
    /// Returns a plain Task: callers learn that it worked, but don't get a team to update from.
    /// </summary>
    public static Task AcceptJoinRequestAsync(string targetSocialId) =>
        Change(SocialPaths.TeamAccept, targetSocialId, "Failed to accept join request");

    public static Task RejectJoinRequestAsync(string targetSocialId) =>
        Change(SocialPaths.TeamReject, targetSocialId, "Failed to reject join request");

    /// <summary>Adds to something that the team works towards together.</summary>
    public static Task IncrementStatAsync(int incrementValue, string statId) =>
        Ask<TeamResponse>(
            SocialPaths.TeamIncrementStat,
            new IncrementStatRequest(incrementValue, statId),
            "Failed to increment objective"
        );

    /// <summary>
    /// Goes past Ask, so an unreachable server gives false instead of a TeamOperationException. The
    /// wait has its own remote value, with 5 seconds as fallback.
    /// </summary>
    public static Task<bool> IsServerHealthyAsync() =>
        SocialRequests.Instance.IsServerHealthy("team_health_check_timeout");

    /// <summary>The chat has told that a team took the player in.</summary>
    public static void TriggerTeamJoined() => Listeners.Shield(OnTeamJoined);

    /// <summary>The chat has told that the player had to leave.</summary>
    public static void TriggerTeamLeft() => Listeners.Shield(OnTeamLeft);

    /// <summary>
    /// An answer without data becomes an empty list, so both callers can convert it without a null
    /// check.
    /// </summary>
    static async Task<List<TeamMemberResponse>> JoinRequests(string path) =>
        await Ask<List<TeamMemberResponse>>(
            path,
            new OwnTeamRequest(),
            "Failed to get team join requests"
        ) ?? [];

    /// <summary>
    /// Shared by all that is done to one person: only the path and the failure text differ.
    /// </summary>
    static Task<TeamResponse?> Change(string path, string targetSocialId, string failure) =>
        Ask<TeamResponse>(path, new TeamMemberRequest(targetSocialId), failure);

    /// <param name="failure">What the error says that the caller gets.</param>
    static async Task<T?> Ask<T>(string path, SocialBaseData request, string failure)
    {
        // The wait is read anew for each request, 30 seconds if the remote value isn't set.
        // Timeout raises negative values to 0, which Post takes as no limit: -5 would wait as long
        // as it takes.
        var answer = await SocialRequests.Instance.Post<T>(
            path,
            request,
            SocialRequests.Timeout("team_base_timeout", 30)
        );
        // Only Error decides. Data may still be null here, as when the server agrees with an empty
        // text.
        if (answer.Error is not { } error)
            return answer.Data;
        // Logged before throwing because Team.Try and TeamManager.OrElse catch the exception
        // without a word.
        Log.Error($"{failure}: {error}");
        // The caller's message stays the fixed text; what the server or the connection said is in
        // the inner exception.
        throw new TeamOperationException(failure, new KestruneSocialException(error));
    }
}
