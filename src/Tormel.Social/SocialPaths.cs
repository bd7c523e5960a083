/*
 * Builds the address of each server call from constants, with private prefixes such as Api, Team
 * and Tournament holding what a group shares. SocialRequests puts a path straight behind the host,
 * whose trailing slashes SocialServer has cut off, so a path brings its own leading slash.
 * TeamService and Tournament choose the constant together with the request body that belongs to
 * it.
 */
namespace Tormel.Social;

/// <summary>What the server can be asked for. The names in braces are filled in by the caller.</summary>
static class SocialPaths
{
    const string Api = "/proxy/api/v1";

    public const string HealthCheck = "";
    /// <summary>
    /// Stands apart from Api, so a change to that prefix leaves the chat where it is.
    /// </summary>
    public const string Chat = "/chat_server/api/v1";

    /// <summary>
    /// Both a call of its own and the prefix of the two below: changing it moves all three.
    /// </summary>
    public const string Player = Api + "/player";
    public const string PlayerSave = Player + "/save";
    /// <summary>
    /// SocialRequests.Post sends a path as it gets it, so the braces must be replaced before the
    /// call.
    /// </summary>
    public const string PlayerDetail = Player + "/{socialId}/detail";

    const string Leaderboard = Api + "/leaderboard";
    public const string LeaderboardScore = Leaderboard + "/{id}/score";
    public const string LeaderboardBoard = Leaderboard + "/get_board_ext";
    public const string LeaderboardUser = Leaderboard + "/get_user";

    const string Tournament = Api + "/tournament";
    public const string TournamentsAll = Tournament + "/all";
    public const string TournamentsMine = Tournament + "/mine";
    public const string TournamentsResult = Tournament + "/result";
    public const string TournamentBoard = Tournament + "/get_board";
    public const string TournamentJoin = Tournament + "/join";
    public const string TournamentClaim = Tournament + "/result/claim";
    public const string TournamentScore = Tournament + "/score";
    public const string TournamentScores = Tournament + "/scores";
    public const string TournamentAddMatch = Tournament + "/add_match";
    public const string TournamentListMatches = Tournament + "/list_matches";

    public const string HonorWall = Api + "/honorwall";
    public const string HonorWallGrant = HonorWall + "/grant";

    const string Team = Api + "/team";
    /// <summary>
    /// TeamService.GetTeamsAsync takes this one for an empty search term and TeamSearch for any
    /// other.
    /// </summary>
    public const string TeamSuggest = Team + "/suggest";
    public const string TeamSearch = Team + "/search";
    public const string TeamDetail = Team + "/detail";
    public const string TeamCreate = Team + "/create";
    public const string TeamJoin = Team + "/join";
    public const string TeamLeave = Team + "/leave";
    public const string TeamUpdate = Team + "/update";
    public const string TeamPromote = Team + "/promote_member";
    public const string TeamDemote = Team + "/demote_member";
    public const string TeamKick = Team + "/kick_member";
    public const string TeamAccept = Team + "/accept";
    public const string TeamReject = Team + "/reject";
    public const string TeamJoinRequests = Team + "/join_requests";
    /// <summary>
    /// Answers with the same records as TeamJoinRequests, but there the people matter and here the
    /// team ids.
    /// </summary>
    public const string TeamPlayerJoinRequests = Team + "/player_join_requests";
    public const string TeamIncrementStat = Team + "/stat/increment";

    public const string Inbox = Api + "/inbox/get";
    public const string InboxRead = Api + "/inbox/mark_as_read";
}
