namespace Tormel.Game.Features.League.Week;

/// <summary>Every block that leaves a level of the main track is a move.</summary>
sealed class CountLeagueMovesSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.MovedOut.Added())
{
    protected override void Execute(List<GameEntity> entities)
    {
        if (LevelService.IsMainTrack)
            VellfairService.CountMoves(entities.Count);
    }
}

/// <summary>Turns new moves into places, and opens the next league to who has come far enough.</summary>
sealed class MoveInLeagueSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.LeaderboardTotalMoveAmount.Added(),
        GameMatcher.LevelComplete.Added(),
        GameMatcher.LevelFailed.Added()
    )
{
    readonly GameContext game = contexts.game;

    protected override void Execute(List<GameEntity> entities)
    {
        if (!game.isLeaderboardInitialized)
            return;
        var before = game.leaderboardPreviousMoveAmount.Value;
        var total = game.leaderboardTotalMoveAmount.Value;
        game.ReplaceLeaderboardPreviousMoveAmount(total);
        var league = LeaderboardService.GetAttributes(game.leaderboardCurrentLeague.Value);
        var rank = game.leaderboardCurrentRank.Value;
        if (league.IsEndlessLeague)
        {
            var change = LeagueRanks.InLastLeague(
                Configs.Leaderboard.LeaderboardEndlessLeagueAttribute,
                total - before,
                entities.Count(static entity => entity.isLevelComplete),
                entities.Count(static entity => entity.isLevelFailed),
                RandomService.Game
            );
            Apply(
                change,
                LeagueRanks.KeepInLastLeague(rank + change.Loss - change.Gain, RandomService.Game)
            );
        }
        else if (total > before)
        {
            var change = LeagueRanks.AfterMoves(league, rank, before, total, RandomService.Game);
            Apply(change, change.From(rank));
            if (change.From(rank) <= LeagueRanks.LeagueUp)
                OpenNextLeague();
        }
    }

    void Apply(RankChange change, int rank)
    {
        game.ReplaceLeaderboardRankIncreaseAmount(
            game.leaderboardRankIncreaseAmount.Value + change.Gain
        );
        game.ReplaceLeaderboardRankDecreaseAmount(
            game.leaderboardRankDecreaseAmount.Value + change.Loss
        );
        game.ReplaceLeaderboardCurrentRank(rank);
    }

    void OpenNextLeague()
    {
        if (
            game.isLeaderboardReadyToLeagueUp
            || game.leaderboardCurrentLeague.Value == LeaderboardLeagueType.Diamond
        )
            return;
        game.isLeaderboardReadyToLeagueUp = true;
        if (Configs.Leaderboard.ShowOnLeagueUp)
            game.showLeaderboardRank = true;
    }
}
