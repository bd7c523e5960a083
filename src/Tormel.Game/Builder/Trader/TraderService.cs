using System.Globalization;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Level;

namespace Tormel.Game.Builder.Trader;

public static class TraderService
{
    public const string ObjectId = "trader";

    /// <summary>Under which his list is saved.</summary>
    public static string KeyOf(BoardMapData board, Vector2Int position) =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"{board.SaveKey}.Trader.{position.X * 1000 + position.Y}"
        );

    /// <summary>Experience for all that he still asks for, or points in an event. 0 while neither counts.</summary>
    public static int RewardOf(Contexts contexts, SavedTraderData trader)
    {
        var config = Configs.Brisquell;
        var isForXp = PlayerLevelService.CanGainXp(contexts);
        if (!isForXp && !PlayerLevelService.CanGainPoints(contexts))
            return 0;
        var reward = isForXp ? config.BaseTradeXpReward : config.BaseTradePtReward;
        foreach (var trade in trader.Trades)
        {
            var level = contexts.brisquell.configMap.BoardObjectConfigs[trade.ObjectId].Level;
            if (config.TradeItemLevels.FirstOrDefault(item => item.Level == level) is { } item)
                reward +=
                    (trade.Amount - trade.Progress) * (isForXp ? item.XpReward : item.PtReward);
        }
        return reward;
    }

    public static bool IsFinished(this SavedTraderData trader) =>
        trader.Trades.TrueForAll(static trade => trade.Progress >= trade.Amount);
}
