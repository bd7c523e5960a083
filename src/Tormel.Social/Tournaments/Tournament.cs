using System.Text.Json;
using Tormel.Engine;
using Tormel.Social.Profiles;

namespace Tormel.Social.Tournaments;

/// <summary>A competition open to the player. It stays the same object for as long as the server has it.</summary>
public sealed class Tournament(TournamentData data)
{
    static Tournament() => Statics.OnReset(static () => OnTournamentJoined = null);

    /// <summary>The player has joined one of them.</summary>
    public static event Action? OnTournamentJoined;

    static TournamentRepository Repository => TournamentRepository.Instance;

    public TournamentData TournamentData { get; internal set; } = data;
    public bool HasJoined { get; internal set; }
    public int TournamentId => TournamentData.TournamentId;
    public long StartTime => TournamentData.StartDate;
    public long EndTime => TournamentData.EndDate;
    public bool IsRunning => TournamentData.TournamentState == TournamentState.Running;

    /// <param name="segmentId">Players of one segment meet each other.</param>
    public async void Join(
        Action<List<BoardPlayer>>? onResponse,
        Action<string>? onError,
        int segmentId
    )
    {
        if (!IsRunning)
        {
            onError?.Invoke("Tournament is not in a running state.");
            return;
        }
        var answer = await TournamentRepository.Post<TournamentBoardResponse>(
            SocialPaths.TournamentJoin,
            new TournamentJoinRequest(TournamentData, segmentId)
        );
        if (answer.Error is { } error)
        {
            onError?.Invoke(error);
            return;
        }
        HasJoined = true;
        Listeners.Shield(OnTournamentJoined);
        onResponse?.Invoke(answer.Data?.BoardPlayers ?? []);
    }

    /// <summary>A score that doesn't get through waits for a connection and counts as sent.</summary>
    public async void AddScore(int score, Action? onResponse, Action<string>? onError)
    {
        if (!HasJoined || !IsRunning)
        {
            onError?.Invoke("Cannot add score to this tournament.");
            return;
        }
        var tournament = TournamentData;
        var result = await Repository.AddScore(tournament, score);
        if (result.Error is { } error)
        {
            onError?.Invoke(error);
            return;
        }
        // A board that the server has just told holds the score already.
        if (result.IsQueued || !(await Repository.GetBoard(tournament)).IsFresh)
            TournamentRepository.AddToStoredBoard(
                tournament,
                Social.Instance.GetPlayer().SocialId,
                result.Score
            );
        onResponse?.Invoke();
    }

    /// <summary>Hands in a match: what it changes in the scores of those who played it.</summary>
    public async void AddMatch(
        IEnumerable<ScoreUpdate> scoreUpdates,
        Action? onResponse,
        Action<string>? onError
    )
    {
        if (!HasJoined || !IsRunning)
        {
            onError?.Invoke("Cannot add match to this tournament.");
            return;
        }
        // Whatever it says, but a page of something else on the way doesn't count.
        var answer = await TournamentRepository.Post<JsonElement>(
            SocialPaths.TournamentAddMatch,
            new TournamentAddMatchRequest(TournamentData, scoreUpdates)
        );
        if (answer.Error is { } error)
            onError?.Invoke(error);
        else
            onResponse?.Invoke();
    }

    public async void ListMatches(
        Action<List<TournamentMatchItem>>? onResponse,
        Action<string>? onError
    )
    {
        var answer = await TournamentRepository.Post<List<TournamentMatchItem>>(
            SocialPaths.TournamentListMatches,
            new TournamentRequest(TournamentData)
        );
        if (answer.Error is { } error)
            onError?.Invoke(error);
        else
            onResponse?.Invoke(answer.Data ?? []);
    }

    /// <summary>The last known board while the server can't be reached.</summary>
    public async void GetBoard(Action<List<BoardPlayer>>? onResponse) =>
        onResponse?.Invoke((await Repository.GetBoard(TournamentData)).Players);

    /// <summary>Until it ends, or until it begins.</summary>
    public long GetRemainingSeconds()
    {
        var end = TournamentData.TournamentState switch
        {
            TournamentState.Running => EndTime,
            TournamentState.Pending => StartTime,
            _ => 0,
        };
        return Math.Max(0, end - TournamentManager.GetServerTime());
    }
}
