using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Deleting;

/// <summary>Says once how things are thrown away, as soon as the player may.</summary>
sealed class ObjectDeletionUnlockSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.PlayerLevel.Added()
    )
{
    protected override void Trigger()
    {
        var builder = contexts.brisquell;
        if (
            builder.isObjectDeletionEnabled
            || builder.playerLevel.Value < Configs.Brisquell.ObjectDeletionUnlockLevel
        )
            return;
        builder.isObjectDeletionEnabled = true;
        if (ObjectDeletionFeature.TutorialSeen.Value == 1)
            return;
        ObjectDeletionFeature.TutorialSeen.Value = 1;
        builder.CreateGamePopup("ObjectDeletionTutorialPopup");
    }
}
