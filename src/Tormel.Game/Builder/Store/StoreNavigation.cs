using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Store;

public static class StoreNavigation
{
    /// <summary>The player has been there.</summary>
    internal static readonly Saved<bool> Seen = new("Brisquell.StoreSeen", false);

    /// <summary>Opens the store on one of its pages, or turns to it.</summary>
    public static void Open(Contexts contexts, StoreUiTab tab)
    {
        if (ModalService.Instance.GetScreenEntity<StoreMainScreen>() is { isDestroyed: false } open)
            ((StoreMainScreen)open.view.Value).TurnTo(tab);
        else
            contexts.brisquell.Open<StoreMainScreen>().ReplaceStoreTargetUiTab(tab);
    }
}
