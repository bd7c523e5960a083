namespace Tormel.Game.Builder.Entry;

/// <summary>When the builder opens, and its worlds.</summary>
[Config("TormelBrisquell")]
public interface ITormelBrisquellConfig
{
    [Remote]
    bool Enabled { get; }

    /// <summary>First level of the main track with it, counted from 1.</summary>
    [Remote]
    int UnlockLevel { get; }

    /// <summary>Further worlds wait for levels of the main track too.</summary>
    [Remote]
    bool WorldUnlockThresholdsEnabled { get; }

    /// <summary>Those levels, one for each world.</summary>
    [Remote]
    string WorldUnlockLevels { get; }
}
