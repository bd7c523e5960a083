using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Stamina;

/// <summary>A point of stamina every few minutes, as long as there is room for it.</summary>
sealed class EarnStaminaByTimeSystem(Contexts contexts) : IExecuteSystem
{
    readonly BrisquellContext builder = contexts.brisquell;

    public void Execute()
    {
        var config = Configs.Brisquell;
        if (builder.CanAfford(BrisquellCurrencyType.Stamina, config.MaxStaminaAmount))
        {
            if (builder.hasStaminaTimer)
                builder.RemoveStaminaTimer();
            return;
        }
        if (!builder.hasStaminaTimer)
            builder.SetStaminaTimer(config.SecondsPerStamina);
        builder.staminaTimer.Value -= Host.Current.Clock.Delta;
        if (builder.staminaTimer.Value > 0)
            return;
        builder.staminaTimer.Value = config.SecondsPerStamina;
        builder.SetCurrency(
            BrisquellCurrencyType.Stamina,
            builder.GetCurrency(BrisquellCurrencyType.Stamina) + 1
        );
    }
}
