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

    /// <summary>Coins that a won level's multiplier works on, at least.</summary>
    int CurrencyFromLevelCompleteMin { get; }

    /// <summary>The same, at most.</summary>
    int CurrencyFromLevelCompleteMax { get; }

    [Remote]
    int CurrencyMultiplier { get; }

    [Remote]
    int CurrencyMultiplierLevelStart { get; }

    [Remote]
    int CurrencyMultiplierLevelInterval { get; }
}
