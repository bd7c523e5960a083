/*
 * Shows the lesson on throwing things away, with a single answer; ObjectDeletionUnlockSystem opens
 * it.
 */
namespace Tormel.Game.Builder.Deleting;

[ViewAsset("ObjectDeletionTutorialPopup")]
public sealed class ObjectDeletionTutorialPopup : SimplePopup
{
    protected override void Build() =>
        Add(
            Kit.Emblem("trash"),
            Kit.Subtitle(Localization.KeyBuilderDeleteLesson),
            MainAnswer(Localization.KeyFilmGotIt)
        );
}
