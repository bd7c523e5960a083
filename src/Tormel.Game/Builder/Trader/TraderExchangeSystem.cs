using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Events;
using Tormel.Game.Builder.Level;

namespace Tormel.Game.Builder.Trader;

/// <summary>A thing flies to the trader. It is his from the moment in which it was given.</summary>
sealed class TraderExchangeSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.RequestTraderExchange.Added()
    )
{
    readonly BrisquellContext builder = contexts.brisquell;

    protected override bool Filter(BrisquellEntity entity) =>
        entity is { hasRequestTraderExchange: true, hasTraderRequest: true, isDestroyed: false };

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var trader in entities)
            Trade(trader, trader.requestTraderExchange.Value);
    }

    void Trade(BrisquellEntity trader, int index)
    {
        var (list, cell) = (trader.traderRequest.Value, trader.boardPosition.Value);
        var trade = list.Trades[index];
        if (trade.Progress >= trade.Amount)
            return;
        if (
            !GridService.TryGetFurthestEntityWithObjectId(
                builder,
                trade.ObjectId,
                cell,
                out var thing
            )
        )
        {
            FloatingTextExtension.ShowFloatingText(
                contexts,
                Localization.KeyBrisquellFloatingTextNoItems,
                vibrate: true
            );
            return;
        }
        var place = trader.brisquellPosition3.Value;
        Take(thing, place);
        list.Trades[index] = trade with { Progress = trade.Progress + 1 };
        trader.ReplaceTraderRequest(list);
        SafeJson.Write(TraderService.KeyOf(builder.loadedBoard.Value, cell), list);
        var isFinished = list.IsFinished();
        GiveReward(trade.ObjectId, isFinished, BoardCamera.WorldToScreen(builder, place));
        if (!isFinished)
            return;
        // He is seen until he has it.
        BoardEffects.Stage?.Linger(trader, TweenService.FlightTime);
        trader.LeaveBoard(builder);
        BrisquellService.Instance.Scope.After(TweenService.FlightTime, () =>
            BoardEffects.Play(BoardEffects.Poof, place)
        );
    }

    void Take(BrisquellEntity thing, Vector3 to)
    {
        var home = thing.brisquellPosition3.Value;
        var isLast = thing.stackSize.Value <= 1;
        // What is given away isn't saved any more, although it still flies.
        if (isLast)
            thing.isUnsavedObject = true;
        else
            thing.ReplaceStackSize(thing.stackSize.Value - 1);
        TweenService.Move(
            thing,
            home,
            to,
            () =>
            {
                if (isLast)
                    thing.ReplaceStackSize(0);
                else
                    // Something else may have taken its cell meanwhile.
                    TweenService.Move(builder, thing, thing.boardPosition.Value, onComplete: () =>
                        builder.CreateEntity().isRequestTraderProgressUpdate = true
                    );
            },
            Ease.InBack
        );
    }

    void GiveReward(string objectId, bool isFinished, Vector3 source)
    {
        var level = builder.configMap.BoardObjectConfigs[objectId].Level;
        var config = Configs.Brisquell;
        if (config.TradeItemLevels.FirstOrDefault(entry => entry.Level == level) is not { } reward)
            return;
        if (PlayerLevelService.CanGainXp(contexts))
        {
            GiveXp(reward.XpReward, XpAnimationType.Standard, source);
            if (isFinished)
                GiveXp(config.BaseTradeXpReward, XpAnimationType.Multiplied, source);
        }
        if (PlayerLevelService.CanGainPoints(contexts))
        {
            GivePoints(reward.PtReward, PointsAnimationType.Standard, source);
            if (isFinished)
                GivePoints(config.BaseTradePtReward, PointsAnimationType.Multiplied, source);
        }
    }

    void GiveXp(int amount, XpAnimationType type, Vector3 source)
    {
        builder.ReplacePlayerXp(builder.playerXp.Value + amount);
        builder.CreateEntity().AddPlayerXpAnimation(amount, source, type);
    }

    void GivePoints(int amount, PointsAnimationType type, Vector3 source)
    {
        builder.ReplacePlayerEventPoints(
            (builder.hasPlayerEventPoints ? builder.playerEventPoints.Value : 0) + amount
        );
        builder.CreateEntity().AddPlayerEventPointsAnimation(amount, source, type);
    }
}
