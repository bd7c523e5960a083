namespace Tormel.Game.Builder.Entry;

/// <summary>Which of several sets of rules the builder follows.</summary>
[Config("BrisquellBalancingTest")]
public interface IBrisquellBalancingTestConfig
{
    /// <summary>The set in use, counted from 0.</summary>
    [Remote]
    int Version { get; }

    /// <summary>For each set: a file that takes the place of the main tuning; "" for none.</summary>
    string[] MainConfigs { get; }

    /// <summary>For each set: the same for what crates hold.</summary>
    string[] LootConfigs { get; }

    /// <summary>For each set: its coins are those of the main game.</summary>
    bool[] UsingCvCurrency { get; }

    /// <summary>For each set: buildings earn coins.</summary>
    bool[] HousesProduceGold { get; }
}
