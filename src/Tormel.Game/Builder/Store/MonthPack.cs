using Tormel.Game.Base.Time;
using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Store;

/// <summary>
/// Gems for every day of a month. Days count from the moment in which it was taken; a missed one can be brought back with a
/// short break.
/// </summary>
public static class MonthPack
{
    static readonly Saved<PackState> saved = new(
        "ThirtyDaysHardCurrencyPack.Status",
        new(HardCurrencyPackOfferStatus.Locked, 0, [])
    );

    /// <summary>One that began while the clock was far ahead begins today.</summary>
    static PackState State
    {
        get
        {
            var now = Host.Current.Clock.UtcNow;
            var state = saved.Value;
            if (state.StartDate > now.AddDays(DailyUses.MostDaysAhead).Ticks)
                saved.Value = state = state with { StartDate = now.Ticks };
            return state;
        }
    }

    static IBrisquellOfferConfig Config => Configs.BrisquellOffer;

    public static int Gems => Config.ThirtyDaysHardCurrencyPackRewardAmount;

    /// <summary>In days. A month that has begun stays as long as it was.</summary>
    public static int Length =>
        State.Days is { Length: > 0 } days
            ? days.Length
            : Config.ThirtyDaysHardCurrencyPackTotalOfferDays;

    public static HardCurrencyPackOfferStatus Status => State.Value;

    /// <summary>Counted from 0; below 0 when the clock was set back since, and above the last day when all are over.</summary>
    public static int Today => (int)Math.Floor(Age.TotalDays);

    /// <summary>When the next day begins, in UTC.</summary>
    public static DateTime NextDay =>
        new DateTime(State.StartDate, DateTimeKind.Utc).AddDays(Today + 1);

    static TimeSpan Age => new(Host.Current.Clock.UtcNow.Ticks - State.StartDate);

    public static HardCurrencyPackRewardStatus DayStatus(int day) =>
        StatusOf(State.Days[day], day, Today);

    public static int CountOf(HardCurrencyPackRewardStatus status)
    {
        var today = Today;
        return State.Days.Index().Count(day => StatusOf(day.Item, day.Index, today) == status);
    }

    static HardCurrencyPackRewardStatus StatusOf(
        HardCurrencyPackRewardStatus marked,
        int day,
        int today
    ) =>
        marked != HardCurrencyPackRewardStatus.Locked || day > today ? marked
        : day == today ? HardCurrencyPackRewardStatus.Active
        : HardCurrencyPackRewardStatus.Lost;

    /// <summary>The player has come far enough to be offered it.</summary>
    public static void Unlock()
    {
        if (Status == HardCurrencyPackOfferStatus.Locked)
            saved.Value = new(HardCurrencyPackOfferStatus.Unlocked, 0, []);
    }

    public static void Begin() =>
        saved.Value = new(
            HardCurrencyPackOfferStatus.Active,
            Host.Current.Clock.UtcNow.Ticks,
            new HardCurrencyPackRewardStatus[Config.ThirtyDaysHardCurrencyPackTotalOfferDays]
        );

    /// <summary>For who builds the game: so many days pass.</summary>
    internal static void Skip(int days)
    {
        if (Status == HardCurrencyPackOfferStatus.Active)
            saved.Value = State with { StartDate = State.StartDate - days * TimeSpan.TicksPerDay };
    }

    /// <summary>Only today's gems and those that were brought back can be taken, each once.</summary>
    public static bool TryClaim(Contexts contexts, int day, Vector2 from)
    {
        if (
            DayStatus(day)
            is not (HardCurrencyPackRewardStatus.Active or HardCurrencyPackRewardStatus.Restored)
        )
            return false;
        Mark(day, HardCurrencyPackRewardStatus.Claimed);
        contexts.brisquell.ReceiveCurrency(
            BrisquellCurrencyType.HardCurrency,
            "monthly_pack",
            $"day_{day + 1}",
            Gems
        );
        contexts.brisquell.AnimateHardCurrency(Gems, new(from, 0));
        return true;
    }

    public static void Restore(int day)
    {
        if (DayStatus(day) == HardCurrencyPackRewardStatus.Lost)
            Mark(day, HardCurrencyPackRewardStatus.Restored);
    }

    static void Mark(int day, HardCurrencyPackRewardStatus status)
    {
        var (value, start, days) = State;
        days[day] = status;
        if (Array.TrueForAll(days, static d => d == HardCurrencyPackRewardStatus.Claimed))
            value = HardCurrencyPackOfferStatus.Completed;
        saved.Value = new(value, start, days);
    }

    /// <param name="StartDate">Ticks in UTC.</param>
    /// <param name="Days">Claimed and restored ones are marked; the others follow from the date.</param>
    sealed record PackState(
        HardCurrencyPackOfferStatus Value,
        long StartDate,
        HardCurrencyPackRewardStatus[] Days
    )
    {
        /// <summary>A damaged record without them is as if none had been taken.</summary>
        public HardCurrencyPackRewardStatus[] Days { get; init; } =
            Days
            ?? new HardCurrencyPackRewardStatus[Config.ThirtyDaysHardCurrencyPackTotalOfferDays];
    }
}
