namespace Tormel.Game.Builder.Store;

public static class StoreNavigation
{
    /// <summary>There is a store to open.</summary>
    public static bool IsThere => false;

    /// <summary>Opens the store on one of its pages.</summary>
    public static void Open(Contexts contexts, StoreUiTab tab) { }
}
