using Tormel.Game.Builder.Links;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Builder.Deleting;

/// <summary>Says once how things are thrown away, as soon as the player may.</summary>
sealed class ObjectDeletionUnlockSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.PlayerLevel.Added()
    ),
        IInitializeSystem
{
    readonly BrisquellContext builder = contexts.brisquell;

    /// <summary>Who was beyond that level before has known it for long.</summary>
    public void Initialize() =>
        builder.isObjectDeletionEnabled =
            builder.playerLevel.Value > Configs.Brisquell.ObjectDeletionUnlockLevel;

    protected override void Trigger()
    {
        if (
            builder.isObjectDeletionEnabled
            || builder.playerLevel.Value < Configs.Brisquell.ObjectDeletionUnlockLevel
        )
            return;
        builder.isObjectDeletionEnabled = true;
        if (ObjectDeletionFeature.TutorialSeen.Value == 1)
            return;
        ObjectDeletionFeature.TutorialSeen.Value = 1;
        builder.Open<ObjectDeletionTutorialPopup>();
    }
}
