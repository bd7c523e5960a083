/*
 * Builds the tracking events for money received and spent. Both take their common parameters from
 * Values, so a key changed there changes in both events. Received money can carry further
 * parameters, which the variant for raised amounts uses to tell the earlier amount and its source.
 */
namespace Tormel.Game.Base.Wallet;

public static class CurrencyTrackingExtension
{
    /// <summary>
    /// The balance is the one after the gain: CurrencyService.Pay adds the coins before it reads
    /// it. Extra parameters follow the common ones.
    /// </summary>
    public static void TrackCurrencyReceived(
        this Tracking tracking,
        string trigger,
        int amount,
        int balance,
        string details,
        string currencyType = "SoftCurrency",
        params CorvaneParameter[] otherParams
    ) =>
        tracking.Track(
            "currency_receive",
            [.. Values(trigger, amount, balance, details, currencyType), .. otherParams]
        );

    /// <summary>Coins that something has multiplied or raised.</summary>
    /// <param name="initialAmount">What they were before, and what it came from; 0 for nothing to tell.</param>
    public static void TrackCurrencyReceivedFdx(
        this Tracking tracking,
        string trigger,
        int amount,
        int balance,
        string details,
        (int Amount, string Source) initialAmount,
        string currencyType = "SoftCurrency"
    ) =>
        tracking.TrackCurrencyReceived(
            trigger,
            amount,
            balance,
            details,
            currencyType,
            initialAmount.Amount > 0
                ?
                [
                    ("extra_reward_source", initialAmount.Source),
                    ("initial_amount", initialAmount.Amount),
                ]
                : []
        );

    /// <summary>
    /// The amount is positive, as only the event name tells the direction. Buy calls this after
    /// taking the price: 30 spent out of 100 gives amount 30 and balance 70.
    /// </summary>
    public static void TrackCurrencySpend(
        this Tracking tracking,
        string trigger,
        int amount,
        int balance,
        string details,
        string currencyType = "SoftCurrency"
    ) => tracking.Track("currency_spend", Values(trigger, amount, balance, details, currencyType));

    static CorvaneParameter[] Values(
        string trigger,
        int amount,
        int balance,
        string details,
        string currencyType
    ) =>
        [
            ("location", trigger),
            ("amount", amount),
            ("balance", balance),
            ("details", details),
            ("currency_type", currencyType),
        ];
}
