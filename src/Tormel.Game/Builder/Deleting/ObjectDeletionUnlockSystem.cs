/*
 * Keeps isObjectDeletionEnabled in line with the player level and registers the lesson about it.
 * Initialize sets the flag and gives BoardOpeners a condition and an action; later changes of
 * level set the flag again through Trigger.
 */
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Deleting;

/// <summary>Says once how things are thrown away, when the player may.</summary>
sealed class ObjectDeletionUnlockSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.PlayerLevel.Added()
    ),
        IInitializeSystem
{
    readonly BrisquellContext builder = contexts.brisquell;

    public void Initialize()
    {
        // Sets the flag at the start, without waiting for a change of level.
        Trigger();
        BoardOpeners.Add(
            10,
            () =>
                builder.isObjectDeletionEnabled
                && ObjectDeletionFeature.TutorialSeen.Value == 0
                && IsGettingFull,
            () =>
            {
                // From here on the condition above fails, so the lesson isn't offered again.
                ObjectDeletionFeature.TutorialSeen.Value = 1;
                builder.Open<ObjectDeletionTutorialPopup>();
            }
        );
    }

    /// <summary>Before, nobody would know what it is good for.</summary>
    bool IsGettingFull
    {
        get
        {
            GridService.GetTileDistribution(builder, out var empty, out var all);
            // True when less than a third is empty: of 63 tiles, 20 empty ones are few enough, 21
            // are not.
            return empty * 3 < all;
        }
    }

    protected override void Trigger() =>
        builder.isObjectDeletionEnabled =
            builder.playerLevel.Value >= Configs.Brisquell.ObjectDeletionUnlockLevel;
}
