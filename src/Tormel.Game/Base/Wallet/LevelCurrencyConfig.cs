namespace Tormel.Game.Base.Wallet;

/// <summary>Coins for a won level.</summary>
[Config("LevelCurrency", IsPreset = true)]
public interface ILevelCurrencyConfig
{
    int CurrencyFromLevelCompleteMin { get; }
    int CurrencyFromLevelCompleteMax { get; }

    /// <summary>Times the coins that a break brings.</summary>
    [Remote]
    int CurrencyMultiplier { get; }

    /// <summary>First level that offers it, counted from 1; 0 = none.</summary>
    [Remote]
    int CurrencyMultiplierLevelStart { get; }

    /// <summary>Levels until the next offer.</summary>
    [Remote]
    int CurrencyMultiplierLevelInterval { get; }
}
