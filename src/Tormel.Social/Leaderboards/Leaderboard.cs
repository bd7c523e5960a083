using System.Globalization;
using Tormel.Engine;
using Tormel.Game.Base.Tuning;
using Tormel.Social.Profiles;

namespace Tormel.Social.Leaderboards;

/// <summary>One leaderboard of the server, and the player's own row in it.</summary>
public sealed class Leaderboard(int leaderboardId)
{
    GenericCachingSystem<LeaderboardContainer>? board;
    BoardPlayer? own;
    bool isInitialized;

    /// <summary>When the board begins anew, in seconds since 1970; 0 = never, or not known yet.</summary>
    public long NextUnixSeconds { get; private set; }

    /// <summary>Fetches the player's row and the board. One of the two callbacks tells how it went.</summary>
    public async void Init(Action? onResponse, Action<string>? onError)
    {
        if (isInitialized)
        {
            Log.Error("Multiple init requested");
            return;
        }
        var answer = await SocialRequests.Instance.Post<BoardPlayer>(
            SocialPaths.LeaderboardUser,
            new LeaderboardRequest(leaderboardId)
        );
        answer.Tell(
            row =>
            {
                own = row ?? new BoardPlayer().FillBaseData(Social.Instance.GetPlayer());
                FetchBoard(onResponse, onError);
            },
            onError,
            onError
        );
    }

    /// <summary>Only for boards that never begin anew.</summary>
    public void SetScore(int score, Action<BoardPlayer>? onResponse, Action<string>? onError)
    {
        if (own != null && NextUnixSeconds != 0)
            Refuse("Can not set score to scheduled tournament!", onError);
        else
            UpdateScore("set", score, score, static (row, _) => row, onResponse, onError);
    }

    public void AddScore(
        int scoreToAdd,
        Action<BoardPlayer>? onResponse,
        Action<string>? onError
    ) =>
        UpdateScore(
            "incr",
            scoreToAdd,
            (own?.Score ?? 0) + scoreToAdd,
            static (row, counted) => row with { Score = counted.Score },
            onResponse,
            onError
        );

    /// <summary>The best come first, the player with the newest score among them.</summary>
    public void GetLeaderboard(Action<LeaderboardContainer>? onResponse, Action<string>? onError)
    {
        if (board == null)
            Refuse("Leaderboard caching system is not initialized.", onError);
        else
            board.GetData(
                known =>
                {
                    NextUnixSeconds = known.Global.Next;
                    onResponse?.Invoke(
                        known with
                        {
                            Global = WithOwnRow(known.Global),
                            Local = WithOwnRow(known.Local),
                        }
                    );
                },
                onError
            );
    }

    /// <summary>The player's own row; nothing before <see cref="Init"/> is done.</summary>
    public BoardPlayer? GetBoardPlayer()
    {
        if (isInitialized)
            return Newest;
        Log.Error("Leaderboard not initialized!");
        return null;
    }

    /// <summary>Name and picture may have changed since.</summary>
    BoardPlayer Newest => own = own!.FillBaseData(Social.Instance.GetPlayer());

    void FetchBoard(Action? onResponse, Action<string>? onError)
    {
        var hasFailed = false;
        board = new(
            RequestBoard,
            RemoteConfig.GetInstance().GetInt("social_lb_caching_interval_seconds", 30)
        );
        board.GetData(
            known =>
            {
                NextUnixSeconds = known.Global.Next;
                isInitialized = true;
                if (!hasFailed)
                    onResponse?.Invoke();
            },
            error =>
            {
                hasFailed = true;
                Refuse(error, onError);
            }
        );
    }

    async void RequestBoard(Action<LeaderboardContainer> answered, Action<string> failed)
    {
        var answer = await SocialRequests.Instance.Post<LeaderboardContainer>(
            SocialPaths.LeaderboardBoard,
            new LeaderboardRequest(leaderboardId)
        );
        answer.Tell(known => answered(known ?? new()), failed, failed);
    }

    /// <summary>The new score counts here at once, and stays when the server can't be told.</summary>
    /// <param name="afterwards">What the player's row becomes once the server has counted.</param>
    async void UpdateScore(
        string operation,
        int score,
        int newScore,
        Func<BoardPlayer, BoardPlayer, BoardPlayer> afterwards,
        Action<BoardPlayer>? onResponse,
        Action<string>? onError
    )
    {
        if (own == null)
        {
            Refuse("Board player not initialized!", onError);
            return;
        }
        own = own with { Score = newScore };
        var answer = await SocialRequests.Instance.Post<BoardPlayer>(
            SocialPaths.LeaderboardScore.Replace(
                "{id}",
                leaderboardId.ToString(CultureInfo.InvariantCulture)
            ),
            new LeaderboardPlayerRequest(leaderboardId, score, operation)
        );
        answer.Tell(
            counted =>
            {
                var told = own;
                if (counted != null)
                    own = afterwards(own, counted);
                onResponse?.Invoke(told);
            },
            onError,
            onError
        );
    }

    /// <summary>
    /// Who isn't on a board yet comes in only when it is empty, and a score below the last row changes nothing.
    /// </summary>
    LeaderboardRecords WithOwnRow(LeaderboardRecords list)
    {
        var row = Newest;
        var rows = list.Records;
        if (rows.Count == 0)
            rows = [row];
        else if (row.Score >= rows[^1].Score)
        {
            var place = rows.FindIndex(other => other.SocialId == row.SocialId);
            rows = [.. rows];
            if (place >= 0)
                rows[place] = row;
        }
        return list with { Records = [.. rows.OrderByDescending(static other => other.Score)] };
    }

    static void Refuse(string reason, Action<string>? onError)
    {
        Log.Error($"Leaderboard: {reason}");
        onError?.Invoke(reason);
    }
}
