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
        Trigger();
        BoardOpeners.Add(
            10,
            () => builder.isObjectDeletionEnabled && ObjectDeletionFeature.TutorialSeen.Value == 0,
            () =>
            {
                ObjectDeletionFeature.TutorialSeen.Value = 1;
                builder.Open<ObjectDeletionTutorialPopup>();
            }
        );
    }

    protected override void Trigger() =>
        builder.isObjectDeletionEnabled =
            builder.playerLevel.Value >= Configs.Brisquell.ObjectDeletionUnlockLevel;
}
