using Tormel.Game.Base.Time;
using Tormel.Game.Builder.Away;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Entry;

namespace Tormel.Game.Builder.Stamina;

/// <summary>What presses of the crate button cost on the board of an event. It comes back with time.</summary>
sealed class StaminaFeature : Feature
{
    static readonly Saved<DateTime> lastSeen = new("Last.Stamina.Time", default);

    readonly BrisquellContext builder;

    public StaminaFeature(Contexts contexts)
    {
        builder = contexts.brisquell;
        Add(
            new AtStart(() => _ = new AwayTime(BrisquellService.Instance.Scope, lastSeen, ComeBack))
        );
        Add(new EarnStaminaByTimeSystem(contexts));
    }

    /// <summary>Whole points for the time away; a count-down that runs goes on.</summary>
    void ComeBack(TimeSpan away)
    {
        var (have, most) = (
            builder.GetCurrency(BrisquellCurrencyType.Stamina),
            Configs.Brisquell.MaxStaminaAmount
        );
        var earned = (BigInteger)away.TotalSeconds / Configs.Brisquell.SecondsPerStamina;
        if (earned > 0 && have < most && OfflineEarningsCheckSystem.IsBack(away))
            builder.SetCurrency(BrisquellCurrencyType.Stamina, BigInteger.Min(have + earned, most));
    }
}
