/*
 * Keeps the player's line and rank in the all-time list from one session to the next. Load brings
 * both back at the start and moves the rank to account for the time away. After that, Save writes
 * both together whenever either is replaced, and Translate follows the language.
 */
using Tormel.Game.Base.Developer;

namespace Tormel.Game.Features.League.EndlessRanking;

/// <summary>The all-time list of the endless mode.</summary>
sealed class EndlessLeaderboardFeature : Feature
{
    const string Key = "Game.Endless.Leaderboard.User";

    readonly Contexts contexts;

    /// <summary>Who has no name is called so in the player's language.</summary>
    string nameless = "";

    GameContext Game => contexts.game;

    public EndlessLeaderboardFeature(Contexts contexts)
    {
        this.contexts = contexts;
        Add(new AtStart(Load));
        Add(contexts.app.On(AppMatcher.Localization.Added(), _ => Translate()));
        Add(
            Game.On(
                GameMatcher.LeaderboardPlayer.Added(),
                GameMatcher.TormelLeaderboardRank.Added(),
                _ => Save()
            )
        );
    }

    void Translate()
    {
        // Kept before it is overwritten: only a player still called by the old default gets the
        // new one, and a chosen name stays.
        var before = nameless;
        nameless = Localization.Current.LeaderboardDefaultName;
        if (Game.hasLeaderboardPlayer && Game.leaderboardPlayer.Value.Name == before)
            Game.ReplaceLeaderboardPlayer(Game.leaderboardPlayer.Value with { Name = nameless });
    }

    void Load()
    {
        nameless = Localization.Current.LeaderboardDefaultName;
        if (!SafeJson.Read(Key, out LeaderBoardUserData? saved))
            return;
        if (saved.Player is { Score: > 0, Name: not null } player)
            Game.ReplaceLeaderboardPlayer(player);
        // Without a saved rank none is set here; EndlessLeaderboardService makes one when it is
        // first asked for.
        if (saved.Rank < 1)
            return;
        // A smaller rank is better. With 5000 saved, blocks worth 4000 give a fresh place around
        // that, less a random part; blocks worth 6000 keep the 5000, plus what others gained
        // meanwhile.
        var now =
            EndlessLeaderboardService.GetDefaultRank(contexts, randomize: false) < saved.Rank
                ? EndlessLeaderboardService.GetDefaultRank(contexts, randomize: true)
                : EndlessLeaderboardService.DecreaseRank(contexts, saved.Rank);
        Log.Info($"LeaderBoard rank set: {saved.Rank} --> {now}");
        Game.ReplaceTormelLeaderboardRank(now);
    }

    void Save()
    {
        // A rank alone isn't written; it waits until there is a line for the player.
        if (Game.hasLeaderboardPlayer)
            SafeJson.Write(
                Key,
                new LeaderBoardUserData(
                    Game.leaderboardPlayer.Value,
                    Game.hasTormelLeaderboardRank ? Game.tormelLeaderboardRank.Value : -1
                )
            );
    }

    /// <param name="Rank">-1 for none.</param>
    sealed record LeaderBoardUserData(LeaderboardPlayerData? Player, int Rank);
}

public sealed class EndlessLeaderboardCheats : ICorvaneDebugOption
{
    static GameContext Game => Contexts.sharedInstance.game;

    public int LeaderboardRank
    {
        get => Game.hasTormelLeaderboardRank ? Game.tormelLeaderboardRank.Value : -1;
        set => Game.ReplaceTormelLeaderboardRank(value);
    }
}
