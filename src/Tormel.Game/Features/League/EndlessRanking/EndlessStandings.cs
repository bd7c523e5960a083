using Tormel.Game.Blocks;

namespace Tormel.Game.Features.League.EndlessRanking;

/// <summary>
/// The part of the all-time list around the player, drawn anew for each showing: where the player stood when it was last
/// seen, where the blocks since then lead, and who was overtaken.
/// </summary>
sealed class EndlessStandings
{
    const int PlayersBelow = 5;
    const int PlayersAbove = 10;

    readonly Contexts contexts;
    readonly List<LeaderboardPlayerData> rivals = [];

    /// <summary>The player as of now.</summary>
    public LeaderboardPlayerData Player { get; }
    public int OldScore { get; }
    public int OldRank { get; }
    public int NewRank { get; }

    /// <summary>Everybody else, best first.</summary>
    public IReadOnlyList<LeaderboardPlayerData> Rivals => rivals;

    /// <summary>The player's place among them, from 1.</summary>
    public int OldPlace { get; }
    public int NewPlace { get; }

    static ITormelConfig Config => Configs.Tormel;

    /// <summary>From now on the player is known to stand there.</summary>
    public EndlessStandings(Contexts contexts)
    {
        this.contexts = contexts;
        var game = contexts.game;
        Player = EndlessLeaderboardService.GenerateCurrentLeaderboardPlayer(contexts);
        OldScore = game.hasLeaderboardPlayer ? game.leaderboardPlayer.Value.Score : Player.Score;
        OldRank = EndlessLeaderboardService.GetCurrentLeaderboardRank(contexts);
        AddBelow(OldScore);
        // One block is no climb.
        if (Player.Score - OldScore <= 1)
            OldScore = Player.Score;
        NewRank = OldRank - (OldScore < Player.Score ? Climb() : 0);
        AddAbove();
        rivals.Sort(static (a, b) => b.Score.CompareTo(a.Score));
        OldPlace = PlaceOf(OldScore);
        NewPlace = PlaceOf(Player.Score);
        game.ReplaceLeaderboardPlayer(Player);
        game.ReplaceTormelLeaderboardRank(
            NewRank < Config.LeaderboardRankDecreaseMax
                ? EndlessLeaderboardService.DecreaseRank(contexts, NewRank)
                : NewRank
        );
    }

    /// <summary>
    /// What is read beside somebody. When many were overtaken at once, the places in between are missing from the list, and the
    /// numbers jump there.
    /// </summary>
    /// <param name="place">In this list, with the player in it.</param>
    public int RankAt(int rival, int place) =>
        2 * rival < OldPlace + NewPlace ? place + NewRank - NewPlace : place + OldRank - OldPlace;

    /// <summary>Overtakes one after the other, and many at once from a certain number on.</summary>
    int Climb()
    {
        var (climbed, last) = (0, Player with { Score = OldScore });
        while (last.Score < Player.Score)
        {
            if (climbed >= Config.LeaderboardRankSkipThreshold - PlayersBelow || climbed >= OldRank)
            {
                if (OldRank > Config.LeaderboardRankDecreaseMax)
                    climbed += RandomService.Game.Int(
                        Config.LeaderboardMinRankSkip,
                        Config.LeaderboardMaxRankSkip
                    );
                AddBelow(Player.Score);
                break;
            }
            last = EndlessLeaderboardService.GetNextPlayer(
                contexts,
                last,
                upwards: true,
                minDelta1: climbed == 0
            );
            rivals.Add(last);
            climbed++;
        }
        return Math.Min(climbed, OldRank - 1);
    }

    void AddBelow(int score)
    {
        var last = Player with { Score = score };
        for (var i = 0; i < PlayersBelow; i++)
            rivals.Add(
                last = EndlessLeaderboardService.GetNextPlayer(contexts, last, upwards: false)
            );
    }

    void AddAbove()
    {
        var last = Player;
        for (var i = 0; i < PlayersAbove; i++)
            rivals.Add(
                last = EndlessLeaderboardService.GetNextPlayer(
                    contexts,
                    last,
                    upwards: true,
                    minDelta1: i == 0
                )
            );
    }

    /// <summary>Before all with the same score.</summary>
    int PlaceOf(int score) => 1 + rivals.Count(rival => rival.Score > score);
}
