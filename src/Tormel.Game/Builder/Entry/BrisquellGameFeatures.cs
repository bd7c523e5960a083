/*
 * Puts together the systems that run while the builder is open. BrisquellService creates one for
 * each visit, adds it to the app's view barrier and then initializes it; on leaving it tears it
 * down, deactivates its reactive systems and takes it out again. BoardOpeners.Begin must come
 * before the constructor, as it empties the list that features add their openers to. Among openers
 * of equal order the one added first is asked first, so the order here can matter there too.
 */
using Tormel.Game.Builder.Ads;
using Tormel.Game.Builder.Analytics;
using Tormel.Game.Builder.Away;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Boosts;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Camps;
using Tormel.Game.Builder.Crates;
using Tormel.Game.Builder.Deleting;
using Tormel.Game.Builder.Dupes;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Elevation;
using Tormel.Game.Builder.Events;
using Tormel.Game.Builder.Experts;
using Tormel.Game.Builder.Idle;
using Tormel.Game.Builder.Input;
using Tormel.Game.Builder.Journal;
using Tormel.Game.Builder.Level;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Objects;
using Tormel.Game.Builder.Orders;
using Tormel.Game.Builder.Saving;
using Tormel.Game.Builder.Store;
using Tormel.Game.Builder.Time;
using Tormel.Game.Builder.Trader;
using Tormel.Game.Builder.Tutorial;
using Tormel.Game.Builder.Upgrades;
using Tormel.Game.Builder.Water;
using Tormel.Game.Builder.Workers;
using Tormel.Game.Builder.Worlds;

namespace Tormel.Game.Builder.Entry;

/// <summary>All features of the builder, in the order in which they start and run.</summary>
sealed class BrisquellGameFeatures : Feature
{
    public BrisquellGameFeatures(Contexts contexts)
    {
        Add(new InitializationFeature(contexts));
        Add(new CameraFeature(contexts));
        Add(new EntityIdFeature(contexts));
        Add(new TimeFeature(contexts));
        Add(new WorldFeature(contexts));
        Add(new BoardFeature(contexts));
        Add(new DiscoveryFeature(contexts));
        Add(new ActivateWorkersFeature(contexts));
        Add(new SpeedUpIdleFeature(contexts));
        Add(new DuplicatorFeature(contexts));
        Add(new DoubleWorkerFeature(contexts));
        Add(new BoardObjectFeature(contexts));
        Add(new PlayerLevelFeature(contexts));
        Add(new ObjectDeletionFeature(contexts));
        // BrisquellService.Save doesn't go through this list: it executes a SavingBarrier that the
        // service keeps in the barrier after events.
        Add(new SaveFeature(contexts));
        Add(new BrisquellAdsFeature(contexts));
        Add(new TutorialFeature(contexts));
        Add(new IdleFeature(contexts));
        Add(new OfflineEarningsFeature(contexts));
        // Written in full because its namespace isn't among the imports.
        Add(new Tormel.Game.Builder.Currencies.CurrencyFeature(contexts));
        // Brings only the expiry and the panel of copies; DupeService makes and sells them when it
        // is called.
        Add(new DupeFeature(contexts));
        Add(new IapCrateFeature(contexts));
        Add(new BoardUnlockFeature(contexts));
        Add(new BeaconOrderFeature(contexts));
        // A showSparkle flag set by a feature above is picked up in the same pass, one set by a
        // feature below in the next.
        Add(new SparkleFeature(contexts));
        Add(new RewardedVideoCrateFeature(contexts));
        Add(new RewardedVideoHardCurrencyFeature(contexts));
        Add(new GenericBoostFeature(contexts));
        Add(new StoreFeature(contexts));
        Add(new OffersFeature(contexts));
        Add(new InputFeature(contexts));
        Add(new PlaytimeFeature(contexts));
        Add(new UpgradesFeature(contexts));
        Add(new TemporaryUpgradesFeature(contexts));
        Add(new CampFeature(contexts));
        Add(new WaterFeature(contexts));
        Add(new TraderFeature(contexts));
        // Reacts to the loaded board and passes over cells that have no tile yet, so whatever
        // creates the tiles has to run before it.
        Add(new ElevationFeature(contexts));
        Add(new PermanentWorkerFeature(contexts));
        Add(new TimedEventsFeature(contexts));
        Add(new ExpertsFeature(contexts));
        Add(new TrackingFeature(contexts));
    }
}
