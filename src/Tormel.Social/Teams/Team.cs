namespace Tormel.Social.Teams;

/// <summary>
/// A team as it was when the server told of it. It changes only with what is done through it. All that is done answers
/// whether it worked.
/// </summary>
public sealed class Team
{
    public const int UsualCapacity = 50;

    public string Id { get; init; } = "";
    public string Name { get; private set; } = "";
    public int Stars { get; private set; }
    public int Capacity { get; private set; } = UsualCapacity;
    public int Size { get; private set; }
    public string Description { get; private set; } = "";
    public int RequiredLevel { get; private set; }
    public int WeeklyHelps { get; private set; }
    public TeamType Type { get; private set; }
    public int BadgeId { get; private set; }

    /// <summary>Those who want to join are among them.</summary>
    public IReadOnlyList<TeamMember> Members { get; private set; } = [];

    /// <summary>Members who are online.</summary>
    public int Count { get; init; }
    public string Country { get; init; } = "";
    public TeamStat? TeamStat { get; init; }

    public static Team FromTeamResponse(TeamResponse response)
    {
        var team = new Team
        {
            Id = response.TeamId,
            Count = response.OnlineCount,
            Country = response.Country,
            TeamStat = response.TeamStat,
        };
        team.UpdateFromResponse(response);
        return team;
    }

    public List<TeamMember> GetTeamMembers() =>
        [.. Members.Where(static member => member.IsMember)];

    /// <summary>Whether the player is in this team.</summary>
    public bool IsMember()
    {
        var own = Social.Instance.GetPlayer().SocialId;
        return Members.Any(member => member.IsMember && member.Id == own);
    }

    public Task<bool> JoinAsync() => Update(TeamService.JoinTeamAsync(Id));

    public Task<bool> LeaveAsync() => Try(TeamService.LeaveTeamAsync());

    public Task<bool> UpdateTeamInfoAsync(
        string name,
        int capacity,
        int requiredLevel,
        TeamType teamType,
        string description,
        int badgeId
    ) =>
        Update(
            TeamService.UpdateTeamAsync(
                name,
                capacity,
                requiredLevel,
                teamType,
                description,
                badgeId
            )
        );

    public Task<bool> KickMemberAsync(TeamMember member) =>
        Update(TeamService.KickMemberAsync(member.Id));

    /// <summary>Who wants to join the player's team; nobody when the server can't be asked.</summary>
    public async Task<List<TeamMember>> GetJoinRequestsAsync()
    {
        try
        {
            return await TeamService.GetJoinRequestsAsync();
        }
        catch (TeamOperationException)
        {
            return [];
        }
    }

    public Task<bool> AcceptJoinRequestAsync(string requestingSocialId) =>
        Try(TeamService.AcceptJoinRequestAsync(requestingSocialId));

    public Task<bool> RejectJoinRequestAsync(string requestingSocialId) =>
        Try(TeamService.RejectJoinRequestAsync(requestingSocialId));

    public Task<bool> IncrementStatAsync(int incrementValue, string statId) =>
        Try(TeamService.IncrementStatAsync(incrementValue, statId));

    /// <summary>The service has told the log why it didn't work.</summary>
    internal static async Task<bool> Try(Task operation)
    {
        try
        {
            await operation;
            return true;
        }
        catch (TeamOperationException)
        {
            return false;
        }
    }

    async Task<bool> Update(Task<TeamResponse?> operation)
    {
        if (!await Try(operation))
            return false;
        // Some answers only agree, without the team.
        if (await operation is { } response)
            UpdateFromResponse(response);
        return true;
    }

    void UpdateFromResponse(TeamResponse response)
    {
        Name = response.Name;
        Stars = response.Stars;
        Capacity = response.Capacity;
        Size = response.Size;
        Description = response.Description;
        RequiredLevel = response.RequiredLevel;
        WeeklyHelps = response.WeeklyHelps;
        Type = response.TeamType;
        BadgeId = response.Badge;
        Members = response.TeamMembers.ConvertAll(TeamMember.FromServerModel);
    }
}
