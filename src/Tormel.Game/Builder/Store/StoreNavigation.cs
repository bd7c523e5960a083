namespace Tormel.Game.Builder.Store;

public static class StoreNavigation
{
    /// <summary>Opens the store on one of its pages.</summary>
    public static void Open(Contexts contexts, StoreUiTab tab) { }
}
