/*
 * Listens to the builder's context and passes milestones on to the tracker. At the start it stores
 * a TrackingData with the player's level, playtime and currencies, and later batches of new
 * objects raise the counters in that same instance. Changes of level and loaded boards are checked
 * for screens that have just opened, and Tell lets each such step through once until the statics
 * are reset.
 */
using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Analytics;

/// <summary>What the event log hears of the builder.</summary>
sealed class TrackingFeature : Feature
{
    /// <summary>Ways to other screens that this run has told of.</summary>
    static readonly HashSet<string> told = [];

    readonly BrisquellContext builder;
    /// <summary>
    /// Belongs to this instance, unlike the static set above, so a new feature again skips its
    /// first batch of objects.
    /// </summary>
    bool hasBoard;

    /// <summary>
    /// The set outlives the feature, so a second visit to the builder in the same run doesn't
    /// repeat a step; a reset of the statics empties it.
    /// </summary>
    static TrackingFeature() => Statics.OnReset(told.Clear);

    public TrackingFeature(Contexts contexts)
    {
        builder = contexts.brisquell;
        Add(new AtStart(Begin));
        Add(builder.On(BrisquellMatcher.ObjectId.Added(), CountObjects));
        Add(builder.On(BrisquellMatcher.PlayerLevel.Added(), _ => TellOfLevel()));
        Add(builder.On(BrisquellMatcher.LoadedBoard.Added(), _ => TellOfMap()));
    }

    void TellOfLevel()
    {
        // Compares for equality, so a player who is already past the level isn't reported again
        // when the component is set.
        if (builder.playerLevel.Value == Configs.Brisquell.DiscoveryMenuUnlockLevel)
            Tell("bql_journal_unlocked");
        if (builder.playerLevel.Value == Configs.Brisquell.ShopMenuUnlockLevel)
            Tell("bql_store_unlocked");
    }

    /// <summary>In a world of two boards the map opens with the last of them.</summary>
    void TellOfMap()
    {
        var world = Configs.BrisquellWorld.GetWorld(builder.selectedWorld.Value)!;
        if (world.Sequence.Count == 2 && world.GetBoardIndex(builder.selectedBoard.Value) == 1)
            Tell("bql_globe_unlocked");
    }

    static void Tell(string step)
    {
        // Add returns false for a step that is already in the set, which makes repeated triggers
        // harmless.
        if (told.Add(step))
            Tracking.Instance.TrackUnlocked(step);
    }

    void Begin()
    {
        // Has to be in place before CountObjects gets past its first batch, because that reads the
        // component without asking whether it exists. A player without recorded playtime starts at
        // 0.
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
        // The first batch is dropped whole, whatever its size, and counting begins with the next
        // one.
        if (!hasBoard)
        {
            hasBoard = true;
            return;
        }
        // The order of the cases matters: an evolved thing counts as evolved alone, even if its id
        // begins with "crate". A thing that fits no case isn't counted.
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
