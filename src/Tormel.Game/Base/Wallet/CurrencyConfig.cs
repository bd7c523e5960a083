namespace Tormel.Game.Base.Wallet;

/// <summary>Coins on their flight to the counter.</summary>
[Config("Currency", IsPreset = true)]
public interface ICurrencyConfig
{
    /// <summary>How far they swing aside, as a share of the way.</summary>
    float FlyingMoneyCurveDistance { get; }

    /// <summary>Seconds of the whole flight: at least twice the delay and a bit.</summary>
    float FlyingMoneyDuration { get; }

    /// <summary>Seconds that the last coin starts later, at most.</summary>
    float FlyingMoneyDelay { get; }

    /// <summary>Coins to be seen at once, at most.</summary>
    int FlyingMoneyParticles { get; }

    /// <summary>Without effect, as the next ones: coins for a level stand in level-currency.json.</summary>
    int CurrencyFromLevelCompleteMin { get; }
    int CurrencyFromLevelCompleteMax { get; }

    /// <summary>Without effect: the one in level-currency.json counts.</summary>
    [Remote]
    int CurrencyMultiplier { get; }

    /// <summary>Without effect: the one in level-currency.json counts.</summary>
    [Remote]
    int CurrencyMultiplierLevelStart { get; }

    /// <summary>Without effect: the one in level-currency.json counts.</summary>
    [Remote]
    int CurrencyMultiplierLevelInterval { get; }
}
