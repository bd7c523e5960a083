using System.Text.Json;
using Tormel.Engine;
using Tormel.Social.Profiles;

namespace Tormel.Social.Tournaments;

/// <summary>A tournament that is over for the player, and whose prize can be claimed.</summary>
public sealed class TournamentResult(TournamentData data)
{
    static TournamentResult() => Statics.OnReset(static () => OnTournamentClaimed = null);

    /// <summary>Raised with the tournament and its schedule.</summary>
    public static event Action<int, int>? OnTournamentClaimed;

    public TournamentData TournamentData { get; internal set; } = data;
    public int TournamentId => TournamentData.TournamentId;

    /// <inheritdoc cref="Tournament.GetBoard"/>
    public async void GetBoard(Action<List<BoardPlayer>>? onResponse) =>
        onResponse?.Invoke((await TournamentRepository.Instance.GetBoard(TournamentData)).Players);

    public async void Claim(Action? onResponse, Action<string>? onError)
    {
        if (TournamentData.TournamentState != TournamentState.Completed)
        {
            onError?.Invoke("Tournament is not completed.");
            return;
        }
        // Whatever it says, but a page of something else on the way doesn't count.
        var answer = await TournamentRepository.Post<JsonElement>(
            SocialPaths.TournamentClaim,
            new TournamentRequest(TournamentData)
        );
        if (answer.Error is { } error)
        {
            onError?.Invoke(error);
            return;
        }
        Listeners.Shield(onResponse);
        Listeners.Shield(OnTournamentClaimed, TournamentId, TournamentData.ScheduleId);
    }
}
