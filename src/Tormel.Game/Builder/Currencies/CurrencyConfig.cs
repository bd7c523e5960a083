namespace Tormel.Game.Builder.Currencies;

public sealed record CurrencyConfig
{
    public required BrisquellCurrencyType Type { get; init; }

    /// <summary>The saved key of the balance.</summary>
    public required string Key { get; init; }
    public int StartingAmount { get; init; }
    public string? Icon { get; init; }
    public Sound GainAudio { get; init; }
    public Sound SpendAudio { get; init; }

    /// <summary>Without effect: what is spent looks alike for all of them.</summary>
    public string SpendTextRes { get; init; } = "";
}
