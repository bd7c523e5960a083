namespace Tormel.Game.Progression.Wallet;

public static class CurrencyTrackingExtension
{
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
