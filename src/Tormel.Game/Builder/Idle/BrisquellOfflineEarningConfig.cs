namespace Tormel.Game.Builder.Idle;

/// <summary>Coins that buildings earn while the player is away.</summary>
[Config("BrisquellOfflineEarning")]
public interface IBrisquellOfflineEarningConfig
{
    /// <summary>The building whose levels say how much.</summary>
    string ReferenceObjectId { get; }

    /// <summary>At most so many.</summary>
    long GoldCap { get; }

    /// <summary>Shorter absences bring nothing.</summary>
    int MinOfflinePayoutMinutes { get; }

    /// <summary>Longer ones bring no more.</summary>
    int MaxOfflinePayoutMinutes { get; }

    int MinOfflinePayoutSeconds => MinOfflinePayoutMinutes * 60;

    int MaxOfflinePayoutSeconds => MaxOfflinePayoutMinutes * 60;
}
