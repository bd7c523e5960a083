namespace Tormel.Game.Base.Ui.ServicePopups;

/// <summary>Popups and covers for services that know nothing of the interface.</summary>
public interface IPopupsUIService
{
    /// <summary>Ends when the player has answered.</summary>
    Task ShowNoInternetPopup();

    void ShowReachabilityPopup();
    void HideReachabilityPopup();

    /// <param name="cancelable">The player may call the wait off after a while.</param>
    void ShowAsyncLoading(bool cancelable);
    void HideAsyncLoading();
    void ShowGenericPopup(string title, string text, string buttonText);
}
