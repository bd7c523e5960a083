/*
 * Turns a member record from the server into an object that screens can read and act on. Its
 * values are a copy that stays as it was made, so a promotion or demotion asks TeamService and
 * leaves Role alone until the team is read again.
 */
using Tormel.Social.Profiles;

namespace Tormel.Social.Teams;

public sealed class TeamMember
{
    public string Id { get; init; } = "";
    public string Name { get; init; } = "";
    public int Score { get; init; }
    public int Helps { get; init; }
    public TeamMemberRole Role { get; init; }
    public int Badge { get; init; }
    public string ProfilePicture { get; init; } = "";

    /// <summary>False for who only wants to join.</summary>
    public bool IsMember =>
        Role is TeamMemberRole.MEMBER or TeamMemberRole.COLEADER or TeamMemberRole.LEADER;

    /// <summary>May let others into the team.</summary>
    public bool IsLeading => Role is TeamMemberRole.COLEADER or TeamMemberRole.LEADER;

    /// <summary>
    /// Serves both the member list in Team and the join requests in TeamService, so the result may
    /// have the role REQUESTED; check IsMember before counting it.
    /// </summary>
    public static TeamMember FromServerModel(TeamMemberResponse member) =>
        new()
        {
            Id = member.SocialId,
            Name = member.PlayerInfo.PlayerName,
            Score = member.Score,
            Helps = member.Helps,
            Role = member.Role,
            Badge = member.PlayerInfo.Badge,
            ProfilePicture = member.PlayerInfo.ProfilePicture,
        };

    /// <summary>False when the server refuses. The new role shows when the team is read again.</summary>
    public Task<bool> PromoteMemberAsync() => Team.Try(TeamService.PromoteMemberAsync(Id));

    /// <inheritdoc cref="PromoteMemberAsync"/>
    public Task<bool> DemoteMemberAsync() => Team.Try(TeamService.DemoteMemberAsync(Id));

    /// <summary>
    /// Puts the profile together from the values at hand, without asking the server. Status is a
    /// fixed 1, not what PlayerInfo.Status said.
    /// </summary>
    public Player GetProfile() =>
        new()
        {
            PlayerName = Name,
            SocialId = Id,
            ProfilePicture = ProfilePicture,
            Status = 1,
            Badge = Badge,
        };
}
