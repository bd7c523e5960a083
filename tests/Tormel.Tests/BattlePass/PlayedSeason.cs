/*
 * Sets up a game with exactly one season in its content and gives tests short ways to act on it
 * and look at it. The constructor writes the season file, prepares the store, starts the game and
 * waits until it is ready, so a test can begin at once. The static members read the shared
 * contexts and the event log, and therefore speak of the game that runs now. Disposing it also
 * checks that no errors were met.
 */
using Tormel.Engine.Storage;
using Tormel.Game.Base.Analytics;
using Tormel.Game.Features.BattlePass;
using Tormel.Game.Features.BattlePass.Rewards;
using Xunit;

namespace Tormel.Tests.BattlePass;

/// <summary>A player who has come far enough for seasons, and one season whose rules the test writes.</summary>
sealed class PlayedSeason : IDisposable
{
    /// <summary>
    /// Joins the default name and the year of the default time; Pass looks the season up by it.
    /// </summary>
    public const string Id = "Test2030";

    static readonly DateTime january = new(2030, 1, 10, 12, 0, 0, DateTimeKind.Utc);

    readonly TempFolder content = GameHost.CopyTuning();

    public PlayedGame Game { get; }

    public static BattlePassContext Passes => Contexts.sharedInstance.battlePass;

    public static BattlePassEntity Pass => Passes.GetBattlePassById(Id)!;

    /// <param name="rules">What is different from other seasons, as in a file of one.</param>
    public PlayedSeason(
        string rules = "",
        DateTime? now = null,
        string name = "Test",
        int completedLevels = 40,
        bool isIntroduced = true,
        Action<MemoryStore>? prepare = null
    )
    {
        // Without dates of its own the season runs around the default 10 January. Rules that name
        // a StartDate get neither default, so they have to bring their EndDate too. With empty
        // rules a comma is left before the closing brace, which the reader of the file must
        // accept.
        if (!rules.Contains("StartDate", StringComparison.Ordinal))
            rules = $"\"StartDate\": \"01/05\", \"EndDate\": \"01/25\", {rules}";
        foreach (var season in Directory.GetFiles(content.File("seasons")))
            File.Delete(season);
        File.WriteAllText(
            content.File($"seasons/{name.ToLowerInvariant()}.json"),
            $$"""{ "EventId": "{{name}}", {{rules}} }"""
        );
        var store = PlayedGame.At(completedLevels);
        now ??= january;
        // The key carries the year in which the game starts, for example
        // Test2030_WasMainScreenSeenKey.
        store.SetInt($"{name}{now.Value.Year}_WasMainScreenSeenKey", isIntroduced ? 1 : 0);
        // This comes after the other entries, so a test can overwrite them, and before the game
        // reads the store.
        prepare?.Invoke(store);
        Game = new PlayedGame(store, content: content.Path, startsAt: now);
        WaitForStart();
    }

    public void WaitForStart()
    {
        Assert.True(Game.Player.WaitFor(() => Game.Game.IsReady, 30));
        Game.Step(3);
    }

    /// <summary>Closes the game and opens it again at another time.</summary>
    public void ReopenAt(DateTime time)
    {
        // The time must be set before Restart, which starts the game with it.
        Game.StartsAt = time;
        Game.Restart();
        WaitForStart();
    }

    public void GiveTokens(int amount, string source = "test", int multiplier = 0)
    {
        // This only creates an entity; the step after it lets the game's systems deal with the
        // tokens.
        Passes.CreateTokensReceivedEntity(Pass.battlePassConfig.Value, amount, source, multiplier);
        Game.Step();
    }

    public static BattlePassEntity Reward(int level, BattlePassTrackType track) =>
        Passes
            .GetBattlePassRewards(Pass.battlePassId.Value)
            .First(reward =>
                reward.battlePassRewardLevel.Value == level && reward.battlePassType.Value == track
            );

    /// <summary>The values of one parameter in all events of a name.</summary>
    public static object[] Logged(string name, string parameter) =>
        [
            .. EventLog
                .Instance.Events.Where(logged => logged.Name == name)
                .Select(logged => logged[parameter])
                .OfType<object>(),
        ];

    public void Dispose()
    {
        // Errors are checked after closing, so those raised on the way out count too, and the
        // folder is gone even if the check fails.
        Game.Dispose();
        content.Dispose();
        Assert.Empty(Game.Errors);
    }
}
