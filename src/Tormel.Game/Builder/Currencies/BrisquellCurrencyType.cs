namespace Tormel.Game.Builder.Currencies;

public enum BrisquellCurrencyType
{
    /// <summary>Coins.</summary>
    SoftCurrency,

    /// <summary>Cash, the rare one.</summary>
    HardCurrency,

    /// <summary>Spent on everything done on the board; comes back with time.</summary>
    Stamina,

    /// <summary>Each saves the player a break card.</summary>
    Ticket,
}
