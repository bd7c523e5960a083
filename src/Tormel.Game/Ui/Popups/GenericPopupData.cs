/*
 * Carries a plain popup's texts and an optional button action.
 */
namespace Tormel.Game.Ui.Popups;

public sealed record GenericPopupData(
    string Title,
    string Description,
    string ButtonText,
    Action? ButtonAction = null
);
