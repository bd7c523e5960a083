/*
 * Carries a plain popup's texts and its button's optional action.
 */
namespace Tormel.Game.Base.Ui.Popups;

public sealed record GenericPopupData(
    string Title,
    string Description,
    string ButtonText,
    Action? ButtonAction = null
);
