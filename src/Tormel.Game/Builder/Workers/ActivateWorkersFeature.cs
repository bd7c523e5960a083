/*
 * Sets up the helper that calls the workers out, the systems that run and offer it, and the four
 * systems that move the workers. The ActivateWorkersBoost component links the two halves: the
 * helper's callbacks set and remove it, and ActivateNewWorkersSystem acts on its presence.
 */
using Tormel.Game.Builder.Boosts;
using Tormel.Game.Builder.Evolution;
using Tormel.Game.Builder.Objects;

namespace Tormel.Game.Builder.Workers;

/// <summary>The people who live in the houses. Called, they tap for the player for a while.</summary>
sealed class ActivateWorkersFeature : Feature
{
    public const string HelperId = "activate_workers";

    /// <summary>
    /// Starts at 1, is kept between sessions, and matters only while FirstActivationFree is on.
    /// </summary>
    static readonly Saved<int> free = new("Booster.ActivateWorkers.FreeActivations", 1);

    public ActivateWorkersFeature(Contexts contexts)
    {
        var builder = contexts.brisquell;
        var config = Configs.BrisquellRewardedVideos;
        // It is open only if the level allows it and at least one house has workers to send.
        // Granted uses up a free activation and stops at zero, so later grants leave the count at
        // 0.
        var workers = new Helper
        {
            Id = HelperId,
            SavedKey = "Booster.ActivateWorkers",
            Popup = "ActivateWorkersPopup",
            Picture = "builder/worker",
            Title = Localization.KeyActivateWorkersPopupTitle,
            Text = static () => Localization.KeyActivateWorkersPopupDescription,
            Call = Localization.KeyActivateWorkersPopupButton,
            AdLocation = "bql_activate_workers",
            Price = config.WorkersPurchasePrice,
            Seconds = config.ActivateWorkersDuration,
            MostSeconds = config.ActivateWorkersMaxDuration,
            IsOpen = () =>
                config.IsActivateWorkersUnlocked(builder.playerLevel.Value)
                && WorkerService.IsAnybodyHome(contexts),
            IsFree = () => config.FirstActivationFree && free.Value > 0,
            Granted = () => free.Value = Math.Max(0, free.Value - 1),
        };
        Add(
            new RunHelperSystem(
                contexts,
                workers,
                (total, left) => builder.ReplaceActivateWorkersBoost(total, left),
                builder.RemoveActivateWorkersBoost
            )
        );
        Insert(
            new OfferHelperSystem(
                contexts,
                workers,
                BrisquellMatcher.Evolved.Added(),
                config.ActivateWorkerOfferInitialFrequency,
                config.ActivateWorkerOfferFrequency
            ),
            folder: typeof(BoardObjectFeature),
            after: typeof(EvolutionSystem)
        );
        // The order lets one pass do it all: workers are created, given a target, moved, and, if
        // they have arrived, may tap at once.
        Add(new ActivateNewWorkersSystem(contexts));
        Add(new ControlActivatedWorkersSystem(contexts));
        Add(new WalkWorkersSystem(contexts));
        Add(new ActivateWorkersSystem(contexts));
    }
}
