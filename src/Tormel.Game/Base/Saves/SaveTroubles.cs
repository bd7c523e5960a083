/*
 * Takes the pending trouble from the store and turns it into a popup text. The shared contexts
 * must be there by then, since the popup is opened through them.
 */
using Tormel.Game.Base.Ui.ServicePopups;

namespace Tormel.Game.Base.Saves;

/// <summary>Tells the player, once each, what happened to the saved game.</summary>
static class SaveTroubles
{
    public static void Tell()
    {
        var text = Host.Current.Store.TakeTrouble() switch
        {
            StoreTrouble.Restored => Localization.KeySaveTroubleRestoredCopy,
            StoreTrouble.Lost => Localization.KeySaveTroubleLostCopy,
            StoreTrouble.CannotWrite => Localization.KeySaveTroubleCannotWriteCopy,
            _ => null,
        };
        // A value without its own text ends as null and opens nothing.
        if (text != null)
            new PopupsUIService(Contexts.sharedInstance).ShowGenericPopup(
                Localization.KeySaveTroubleTitle,
                text,
                Localization.KeySaveTroubleButton
            );
    }
}
