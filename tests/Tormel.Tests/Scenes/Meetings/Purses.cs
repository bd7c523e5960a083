using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Analytics;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Features.BattlePass;
using Tormel.Game.Features.Skins.Paintballs;
using Tormel.Game.Features.SpecialBlocks.PowerUps;

namespace Tormel.Tests.Scenes.Meetings;

/// <summary>What the player owns of everything, beside what the event log says was paid and taken.</summary>
sealed class Purses
{
    static readonly Purse[] all =
    [
        new("coins", "SoftCurrency", static () => CurrencyService.GetGoldCurrencyBalance()),
        // It is reported in larger portions.
        new("paint", "paintcubes", static () =>
            PaintballsExtensions.GetPaintballsAmount() - PaintballsSaves.Unreported.Value
        ),
        new("missiles", "booster_missile", static () => Count(PowerupType.Missile)),
        new("drills", "booster_drillv2", static () => Count(PowerupType.DrillV2)),
        new("tokens", "Halloween2030_Token", static () => Tokens),
        new("gems", "bql_cash", static () => Builder(BrisquellCurrencyType.HardCurrency)),
        new("tickets", "bql_ticket", static () => Builder(BrisquellCurrencyType.Ticket)),
    ];

    /// <summary>What there was at first, with all payments since then.</summary>
    readonly Dictionary<Purse, long> booked = [];
    readonly List<(string Place, int Saves)> payments = [];

    /// <summary>Where coins were paid, in the order of the alphabet.</summary>
    public string Places =>
        string.Join(", ", payments.Select(static payment => payment.Place).Order());

    static MemoryStore Store => (MemoryStore)Host.Current.Store;

    static long? Tokens =>
        BattlePassService.Current is { battlePassId.Value: "Halloween2030" } pass
            ? pass.battlePassTokenAmount.Value
                + pass.battlePassConfig.Value.Levels.Take(pass.battlePassLevel.Value)
                    .Sum(static level => level.LevelUpCost)
            : null;

    static long Count(PowerupType type) => PowerupService.GetAmount(type);

    static long? Builder(BrisquellCurrencyType type) =>
        BrisquellService.Instance.IsOpen
            ? (long)Contexts.sharedInstance.brisquell.GetCurrency(type)
            : null;

    /// <summary>To be called for each start of the game, once its first level is there.</summary>
    public void Open()
    {
        Tracking.Instance.FirebaseEventLogged -= Note;
        Tracking.Instance.FirebaseEventLogged += Note;
        booked.Clear();
        foreach (var purse in all)
            if (purse.Owned() is { } owned)
                booked[purse] = owned;
    }

    /// <summary>The game is closed, or the power goes, and with it what wasn't saved since it was paid.</summary>
    public void Return(PlayedGame played, bool crashes)
    {
        played.StartsAt = played.Game.Host.Clock.UtcNow;
        if (crashes)
        {
            payments.RemoveAll(static payment => payment.Saves == Store.Saves);
            played.Crash();
        }
        else
            played.Restart();
        // What is still owed is paid before anything can be seen.
        Tracking.Instance.FirebaseEventLogged += Note;
        played.Player.WaitFor(static () => PlayedGame.World.isAllFadeInComplete, 20);
        Open();
    }

    /// <summary>Purses that hold something else than they should. Those that are closed aren't looked into.</summary>
    public IEnumerable<string> Compare() =>
        from purse in booked
        let owned = purse.Key.Owned()
        where owned != null && owned != purse.Value
        select $"{owned} {purse.Key.Name} instead of {purse.Value}";

    void Note(string name, IReadOnlyList<CorvaneParameter> values)
    {
        if (name is not ("currency_receive" or "currency_spend"))
            return;
        var place = Find("location").StringValue ?? "";
        var amount = values
            .First(static one => one.ParameterName is "amount" or "quantity")
            .LongValue;
        // A season reports the coins of its levels under its own name.
        var currency = place.EndsWith("_free", StringComparison.Ordinal)
            ? "SoftCurrency"
            : Find("currency_type").StringValue;
        var purse = Array.Find(all, purse => purse.Currency == currency);
        if (purse == null)
            return;
        if (purse.Name == "coins")
            payments.Add(
                (
                    // What could be multiplied names its source here.
                    place.EndsWith("_multiplier", StringComparison.Ordinal)
                        ? Find("details").StringValue
                        : place,
                    Store.Saves
                )
            );
        if (booked.ContainsKey(purse))
            booked[purse] += name == "currency_receive" ? amount : -amount;

        CorvaneParameter Find(string key) => values.First(one => one.ParameterName == key);
    }

    sealed record Purse(string Name, string Currency, Func<long?> Owned);
}
