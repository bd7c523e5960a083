/*
 * Holds the known tournaments and results in memory and refreshes them through
 * TournamentRepository, which falls back on stored answers when the server gives none. Init runs
 * one first fetch, then starts a loop that fetches again at an interval chosen anew each round. A
 * fetch sends waiting scores, compares the new list with the known one, and asks for joined
 * tournaments and results only if something differs. Joining or claiming refreshes the part
 * concerned without waiting for the loop. Tournament and result objects are updated in place, so
 * callers may hold on to them.
 */
using Tormel.Engine;
using Tormel.Engine.Time;
using Tormel.Game.Base.Tuning;

namespace Tormel.Social.Tournaments;

/// <summary>
/// The tournaments of the moment. After <see cref="Init"/> they are asked for now and then, more often while one is
/// about to end, and scores that wait for a connection go out each time.
/// </summary>
public sealed class TournamentManager : Singleton<TournamentManager>
{
    readonly float checkInterval = Seconds("tournament_update_interval", 30);
    readonly float endingSoonInterval = Seconds("tournament_ending_soon_update_interval", 5);
    List<Tournament> tournaments = [];
    List<TournamentResult> results = [];
    /// <summary>
    /// The last server time and the local clock reading taken with it. They are only set together,
    /// in SetServerTime, since GetServerTime counts on from the pair.
    /// </summary>
    long serverTime;
    double serverTimeUpdate;
    Task? beginning;
    bool isInitialized;
    Action? updated;

    static TournamentRepository Repository => TournamentRepository.Instance;

    public TournamentManager()
    {
        Tournament.OnTournamentJoined += () => HandleTournamentJoined().FireAndForget();
        TournamentResult.OnTournamentClaimed += (_, _) => HandleTournamentClaimed().FireAndForget();
    }

    /// <summary>Something about them has changed since they were first fetched.</summary>
    public static event Action? OnTournamentsUpdated
    {
        add => Instance.updated += value;
        remove => Instance.updated -= value;
    }

    /// <summary>Who calls it again hears of the same beginning.</summary>
    public static async void Init(Action? onInitialized)
    {
        // The task is kept, so repeated calls share one first fetch and one update loop. A call
        // after the beginning has finished gets its callback without another fetch.
        await (Instance.beginning ??= Instance.Begin());
        onInitialized?.Invoke();
    }

    /// <summary>Nothing before <see cref="Init"/> is done.</summary>
    public static IReadOnlyList<Tournament>? GetTournaments() => Known?.tournaments;

    public static Tournament? GetTournamentById(int tournamentId) =>
        Known?.tournaments.Find(tournament => tournament.TournamentId == tournamentId);

    /// <summary>The newest result of that tournament.</summary>
    public static TournamentResult? GetTournamentResultById(int tournamentId) =>
        Known
            ?.results.Where(result => result.TournamentId == tournamentId)
            .MaxBy(static result => result.TournamentData.ScheduleId);

    /// <summary>The server's clock as far as it is known, in seconds since 1970.</summary>
    public static long GetServerTime() =>
        Instance.serverTime + (long)(Now - Instance.serverTimeUpdate);

    /// <summary>Whether the server can be reached.</summary>
    public static async void IsOnline(Action<bool> onResult) =>
        onResult(await SocialRequests.Instance.IsServerHealthy("tournament_health_check_timeout"));

    static double Now => Host.Current.Clock.UnscaledTime;

    /// <summary>
    /// The getters go through this, so before the first fetch is done they log an error and give
    /// null instead of an empty list.
    /// </summary>
    static TournamentManager? Known
    {
        get
        {
            if (Instance.isInitialized)
                return Instance;
            Log.Error("TournamentManager is not initialized.");
            return null;
        }
    }

    /// <summary>
    /// Zero, negative values and NaN give the fallback; an interval of zero would make the update
    /// loop run without a pause.
    /// </summary>
    static float Seconds(string key, float fallback) =>
        RemoteConfig.GetInstance().GetFloat(key, fallback) is > 0 and var seconds
            ? seconds
            : fallback;

    async Task Begin()
    {
        await FetchTournamentData(isInitialFetch: true);
        // Set only after the first fetch, so that the getters don't open on lists that are still
        // empty.
        isInitialized = true;
        KeepUpToDate().FireAndForget();
    }

    async Task KeepUpToDate()
    {
        while (true)
        {
            // The interval comes from what the last answer said, before this round's fetch. The
            // fetch isn't awaited, so a slow answer doesn't hold up the next round.
            var interval = GetUpdateInterval();
            FetchTournamentData(isInitialFetch: false).FireAndForget();
            await Host.Current.Scope.Delay(interval, unscaled: true);
        }
    }

    /// <summary>
    /// With the defaults, a tournament that ends 20 seconds after the last server time gives 5
    /// seconds; one with 31 seconds left, or already at its end, gives 30.
    /// </summary>
    float GetUpdateInterval() =>
        tournaments.Exists(tournament =>
            tournament.EndTime - serverTime is var left && left >= 1 && left <= checkInterval
        )
            ? endingSoonInterval
            : checkInterval;

    async Task FetchTournamentData(bool isInitialFetch)
    {
        var answer = await Repository.GetTournaments();
        // Has to follow GetTournaments, which stores a fresh list: the states in that stored list
        // decide which queues are sent and which are deleted.
        SyncOfflineScores();
        if (!HasChanged(answer.Tournaments))
        {
            SetServerTime(answer.ServerTime);
            return;
        }
        // Both lists are awaited before anything is replaced, so that no caller sees new
        // tournaments with old results while a request is under way.
        var joined = await Repository.GetMyTournaments();
        var finished = await Repository.GetMyTournamentResults();
        Replace(answer.Tournaments);
        SetServerTime(answer.ServerTime);
        // An empty list leaves the joined marks alone; it also comes when the server gave no
        // answer and none is stored.
        if (joined.Count > 0)
        {
            ProcessJoinedTournaments(joined);
            foreach (var tournament in tournaments.Where(static known => known.HasJoined))
                tournament.GetBoard(null);
        }
        ReplaceResults(finished);
        // The first fetch is told by Init's callback instead.
        if (!isInitialFetch)
            Listeners.Shield(updated);
    }

    /// <summary>A score for a tournament that no longer runs comes too late.</summary>
    static void SyncOfflineScores()
    {
        // Without a stored list nothing is known about any tournament, so the queues are left as
        // they are.
        if (TournamentDataStore.GetTournaments()?.Tournaments is not { } known)
            return;
        foreach (var (id, schedule) in TournamentDataStore.GetAllOfflineScoreTournaments())
        {
            // Both ids must match: if tournament 12 now runs under schedule 4, a queue for 12
            // under schedule 3 is deleted, not sent to the new run.
            var tournament = known.Find(data =>
                (data.TournamentId, data.ScheduleId) == (id, schedule)
            );
            if (tournament is { TournamentState: TournamentState.Running })
                Repository.SyncOfflineScores(tournament).FireAndForget();
            else
                TournamentDataStore.DeleteOfflineScores(id, schedule);
        }
    }

    /// <summary>
    /// Records compare by value, so a changed date, state or schedule counts, and so does a
    /// tournament that is new or gone.
    /// </summary>
    bool HasChanged(List<TournamentData> news) =>
        tournaments.Exists(known => !news.Exists(data => data.TournamentId == known.TournamentId))
        || news.Exists(data => Find(data.TournamentId)?.TournamentData != data);

    Tournament? Find(int id) => tournaments.Find(known => known.TournamentId == id);

    /// <summary>Whoever holds a tournament sees its news in it; one that the server dropped has ended.</summary>
    void Replace(List<TournamentData> news)
    {
        foreach (var known in tournaments)
            if (!news.Exists(data => data.TournamentId == known.TournamentId))
                known.TournamentData = known.TournamentData with
                {
                    TournamentState = TournamentState.Completed,
                };
        // The lambda still searches the old list, as the field is assigned only after every item
        // is converted.
        tournaments = news.ConvertAll(data =>
        {
            if (Find(data.TournamentId) is not { } known)
                return new Tournament(data);
            // Joining holds for one schedule. The mark is cleared here because an empty joined
            // list would skip ProcessJoinedTournaments and leave it set.
            if (known.TournamentData.ScheduleId != data.ScheduleId)
                known.HasJoined = false;
            known.TournamentData = data;
            return known;
        });
    }

    /// <summary>In the order of the server; known ones stay the same objects.</summary>
    void ReplaceResults(List<TournamentData> news) =>
        results = news.ConvertAll(data =>
        {
            // Matched by schedule too, since one tournament can have a result for each of its
            // runs. Results missing from the new list drop out.
            var known = results.Find(old =>
                (old.TournamentId, old.TournamentData.ScheduleId)
                == (data.TournamentId, data.ScheduleId)
            );
            if (known == null)
                return new TournamentResult(data);
            known.TournamentData = data;
            return known;
        });

    void SetServerTime(long time) => (serverTime, serverTimeUpdate) = (time, Now);

    /// <summary>
    /// Compares with the schedules now in the list, so it has to run after Replace. Tournaments not
    /// among the ids lose their mark.
    /// </summary>
    void ProcessJoinedTournaments(List<TournamentAndScheduleId> ids)
    {
        foreach (var tournament in tournaments)
            tournament.HasJoined = ids.Exists(id =>
                (id.TournamentId, id.ScheduleId)
                == (tournament.TournamentId, tournament.TournamentData.ScheduleId)
            );
    }

    async Task HandleTournamentJoined()
    {
        var joined = await Repository.GetMyTournaments();
        if (joined.Count > 0)
        {
            ProcessJoinedTournaments(joined);
            tournaments.Find(static known => known.HasJoined)?.GetBoard(null);
        }
        Listeners.Shield(updated);
    }

    async Task HandleTournamentClaimed()
    {
        // Known results stay the same objects, so whoever shows one sees its new data before the
        // update is announced.
        ReplaceResults(await Repository.GetMyTournamentResults());
        Listeners.Shield(updated);
    }
}
