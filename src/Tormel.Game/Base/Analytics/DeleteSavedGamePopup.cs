/*
 * Offers two answers: the main one keeps the saved game, the other calls StartOver. That only sets
 * a flag, and the store is emptied later, in CorvaneService.Deinit.
 */
using Tormel.Game.Base.App;

namespace Tormel.Game.Base.Analytics;

/// <summary>Asks once more before everything that the player has is gone.</summary>
[ViewAsset("DeleteSavedGamePopup")]
sealed class DeleteSavedGamePopup : SimplePopup
{
    protected override void Build()
    {
        var keep = MainAnswer(Localization.KeyDeleteSavedGameKeepButton);
        Add(
            Kit.Emblem("warning"),
            Kit.Title(Localization.KeyDeleteSavedGameTitle),
            Kit.Copy(Localization.KeyDeleteSavedGameCopy),
            keep,
            Answer(Localization.KeyDeleteSavedGameButton, CorvaneService.Instance.StartOver)
        );
        // Going back leads to the answer that deletes nothing.
        WayBack = keep;
    }
}
