namespace Tormel.Social.Teams;

/// <summary>Teams for screens: whatever goes wrong reads as an empty answer. Only creating a team can fail.</summary>
public static class TeamManager
{
    public static event Action? OnTeamJoined
    {
        add => TeamService.OnTeamJoined += value;
        remove => TeamService.OnTeamJoined -= value;
    }

    public static event Action? OnTeamLeft
    {
        add => TeamService.OnTeamLeft += value;
        remove => TeamService.OnTeamLeft -= value;
    }

    public static event Action? OnTeamCreated
    {
        add => TeamService.OnTeamCreated += value;
        remove => TeamService.OnTeamCreated -= value;
    }

    /// <summary>Teams that suit the player's level.</summary>
    public static Task<List<Team>> SuggestedTeams() => Search("");

    public static Task<List<Team>> Search(string term) =>
        OrElse(
            async () => (await TeamService.GetTeamsAsync(term)).ConvertAll(Team.FromTeamResponse),
            []
        );

    /// <exception cref="TeamOperationException">There is no new team.</exception>
    public static async Task<Team> CreateTeam(
        string name,
        int badge,
        string description,
        TeamType type,
        int requiredLevel
    ) =>
        Team.FromTeamResponse(
            await TeamService.CreateTeamAsync(
                name,
                Team.UsualCapacity,
                requiredLevel,
                type,
                badge,
                description
            ) ?? throw new TeamOperationException("The server didn't tell of the new team")
        );

    /// <summary>A team without id and members when it can't be read.</summary>
    public static Task<Team> GetTeam(string teamId) =>
        OrElse(
            async () =>
                await TeamService.GetTeamAsync(teamId) is { } team
                    ? Team.FromTeamResponse(team)
                    : new Team(),
            new Team()
        );

    /// <summary>Empty for who is in none.</summary>
    public static Task<string> GetMyTeamId() => TeamService.GetMyTeamIdAsync();

    /// <summary>The teams that the player wants to join.</summary>
    public static Task<List<string>> GetMyJoinRequests() =>
        OrElse(TeamService.GetPlayerJoinRequestsAsync, []);

    /// <summary>Whether the server can be reached.</summary>
    public static Task<bool> IsUserOnline() => TeamService.IsServerHealthyAsync();

    static async Task<T> OrElse<T>(Func<Task<T>> ask, T otherwise)
    {
        try
        {
            return await ask();
        }
        catch (TeamOperationException)
        {
            return otherwise;
        }
    }
}
