using Tormel.Game.Base.App;
using Tormel.Game.Base.Time;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Away;

/// <summary>The player is back: the houses of the latest board have worked on, for a while and up to a limit.</summary>
sealed class OfflineEarningsCheckSystem(Contexts contexts) : IInitializeSystem
{
    static readonly Saved<DateTime> lastSeen = new("Last.Payout.Time", default);

    public void Initialize()
    {
        _ = new AwayTime(BrisquellService.Instance.Scope, lastSeen, Pay);
        // Who closed the game before taking the coins finds them again.
        BoardOpeners.Add(
            20,
            static () => AwayPay.Owed.Exists,
            () => contexts.brisquell.Open<OfflineEarningsPopup>()
        );
    }

    void Pay(TimeSpan away)
    {
        if (IsBack(away) && Earn((int)away.TotalMinutes) is { Amount.IsZero: false } pay)
            AwayPay.Owed.Value += pay;
    }

    /// <summary>Who was in the puzzle in between has never left.</summary>
    public static bool IsBack(TimeSpan away) =>
        Host.Current.Clock.UtcNow - away
        < CorvaneService.Instance.SessionsService!.SessionStartTime;

    AwayPay? Earn(int minutes)
    {
        var config = Configs.BrisquellOfflineEarning;
        var board = BoardService.GetLatestBoardMapData(contexts);
        if (
            minutes < config.MinOfflinePayoutMinutes
            || !contexts.brisquell.idleMap.Value.TryGetValue(config.ReferenceObjectId, out var pay)
            || !SafeJson.Read<IdleSaveData>(board.IdleSaveKey, out var saved)
        )
            return null;
        minutes = Math.Min(minutes, config.MaxOfflinePayoutMinutes);
        BigInteger coins = 0;
        foreach (var house in saved.IdleObjects)
            coins += pay.GetLevel(house.Level).GetAwayReward(minutes);
        coins = BigInteger.Min(coins, config.GoldCap).Multiply(board.Idle.IdleRewardMultiplier);
        return new($"{coins}", minutes);
    }
}
