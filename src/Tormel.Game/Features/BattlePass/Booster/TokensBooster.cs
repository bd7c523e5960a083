using Tormel.Game.Blocks.Levels.Openers;
using Tormel.Game.Features.BattlePass.Season;

namespace Tormel.Game.Features.BattlePass.Booster;

/// <summary>
/// For a while each token counts several times. It comes with every fifth rank or so, runs on while the game is closed, and begins
/// anew when it is given again.
/// </summary>
sealed class TokensBooster : Feature
{
    readonly Contexts contexts;
    readonly Group<BattlePassEntity> boosted;
    readonly List<BattlePassEntity> buffer = [];

    static DateTime Now => Host.Current.Clock.UtcNow;

    public TokensBooster(Contexts contexts)
    {
        this.contexts = contexts;
        boosted = contexts.battlePass.GetGroup(BattlePassMatcher.BattlePassTokensBoosterCountdown);
        Add(
            new AtStart(() =>
            {
                foreach (var pass in contexts.battlePass.GetAllBattlePasses())
                    Restore(pass);
            })
        );
        Add(contexts.game.On(GameMatcher.UserLevelBar.Added(), _ => HearRank()));
        Add(new EachStep(CountDown));
    }

    /// <summary>Each rank counts once, also when it is only loaded.</summary>
    void HearRank()
    {
        var rank = contexts.game.userLevelBar.Value;
        var last = contexts.battlePass.lastRankWhereTokenMultiplierWasShown.Value;
        if (rank == last)
            return;
        contexts.battlePass.ReplaceLastRankWhereTokenMultiplierWasShown(rank);
        if (
            last > 0
            && BattlePassService.Current is { } pass
            && LevelOpeners.Crossed(
                last,
                rank,
                pass.battlePassConfig.Value.RankUpTokenMultiplierInterval
            )
        )
            Grant(pass);
    }

    /// <summary>Each token of the season counts more from now on.</summary>
    public static void Grant(BattlePassEntity pass)
    {
        if (!pass.battlePassConfig.Value.TokensBoosterEnabled)
            return;
        pass.ReplaceBattlePassTokensBoosterPurchaseDate(Now);
        pass.Save();
        Restore(pass);
    }

    static void Restore(BattlePassEntity pass)
    {
        var config = pass.battlePassConfig.Value;
        if (
            !pass.hasBattlePassTokensBoosterPurchaseDate
            || !config.TokensBoosterEnabled
            || SecondsLeft(pass) is not (> 0 and var left)
        )
            return;
        pass.ReplaceBattlePassTokensBooster(
            config.TokensBoosterMultiplier < 2 ? 1 : config.TokensBoosterMultiplier
        );
        pass.ReplaceBattlePassTokensBoosterCountdown(left);
    }

    void CountDown()
    {
        if (boosted.Count == 0)
            return;
        foreach (var pass in boosted.GetEntities(buffer))
        {
            var left = SecondsLeft(pass);
            if (left <= 0)
            {
                pass.RemoveBattlePassTokensBooster();
                pass.RemoveBattlePassTokensBoosterCountdown();
            }
            else if ((long)left != (long)pass.battlePassTokensBoosterCountdown.Value)
                pass.ReplaceBattlePassTokensBoosterCountdown(left);
        }
    }

    /// <summary>Never more than the whole time, wherever the clock was set.</summary>
    static double SecondsLeft(BattlePassEntity pass)
    {
        var duration = pass.battlePassConfig.Value.TokensBoosterDurationSeconds;
        var used = (Now - pass.battlePassTokensBoosterPurchaseDate.Value).TotalSeconds;
        return Math.Min(duration, duration - used);
    }
}
