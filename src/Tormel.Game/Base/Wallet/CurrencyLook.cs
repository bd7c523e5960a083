using Tormel.Game.Base.Ui.FlyingIcons;

namespace Tormel.Game.Base.Wallet;

/// <summary>What flies to the counter of a currency. A feature with a currency of its own says what that looks like.</summary>
public static class CurrencyLook
{
    static readonly Dictionary<string, FlyingParticleType> looks = [];

    static CurrencyLook()
    {
        SetDefaults();
        Statics.OnReset(SetDefaults);
    }

    public static FlyingParticleType Of(string currency) =>
        looks.GetValueOrDefault(currency) ?? new(currency);

    public static void Set(string currency, string icon) => looks[currency] = new(icon);

    static void SetDefaults()
    {
        looks.Clear();
        looks[CurrencyService.GoldCurrencyId] = FlyingParticleType.Currency;
        looks[CurrencyService.PaintballsId] = FlyingParticleType.Paintball;
    }
}
