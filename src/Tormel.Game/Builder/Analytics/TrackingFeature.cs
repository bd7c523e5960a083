using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Analytics;

/// <summary>What the event log hears of the builder.</summary>
sealed class TrackingFeature : Feature
{
    readonly BrisquellContext builder;
    bool hasBoard;

    public TrackingFeature(Contexts contexts)
    {
        builder = contexts.brisquell;
        Add(new AtStart(Begin));
        Add(builder.On(BrisquellMatcher.ObjectId.Added(), CountObjects));
    }

    void Begin()
    {
        builder.SetBrisquellTrackingData(
            new()
            {
                StartTime = builder.hasPlaytime ? (float)builder.playtime.Value : 0,
                StartSoftCurrency = builder.GetCurrency(BrisquellCurrencyType.SoftCurrency),
                StartHardCurrency = builder.GetCurrency(BrisquellCurrencyType.HardCurrency),
                StartLevel = builder.playerLevel.Value,
            }
        );
        Tracking.Instance.TrackLevelStart();
    }

    /// <summary>What the board brings along doesn't count.</summary>
    void CountObjects(List<BrisquellEntity> objects)
    {
        if (!hasBoard)
        {
            hasBoard = true;
            return;
        }
        var data = builder.brisquellTrackingData.Value;
        foreach (var thing in objects)
            if (thing.isEvolved)
                data.ObjectsEvolved++;
            else if (thing.objectId.Value.StartsWith("crate", StringComparison.Ordinal))
                data.CratesSpawned++;
            else if (builder.configMap.MergeConfigs.ContainsKey(thing.objectId.Value))
                data.ObjectsSpawned++;
    }
}
