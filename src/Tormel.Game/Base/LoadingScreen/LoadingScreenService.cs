namespace Tormel.Game.Base.LoadingScreen;

/// <summary>Covers everything while the game changes between the pile and the builder.</summary>
public static class LoadingScreenService
{
    /// <summary>Makes what covers the window; it is used again and again.</summary>
    public static Func<LoadingCover> Cover { get; set; } = null!;

    /// <param name="showCallback">Called once the screen covers everything, unless it was hidden before.</param>
    public static void ShowLoadingScreen(Contexts contexts, Action? showCallback = null)
    {
        if (showCallback != null)
            contexts.game.ReplaceLoadingScreenShowingCallback(showCallback);
        else if (contexts.game.hasLoadingScreenShowingCallback)
            contexts.game.RemoveLoadingScreenShowingCallback();
        contexts.game.isLoadingScreenActive = true;
    }

    public static void HideLoadingScreen(Contexts contexts) =>
        contexts.game.isLoadingScreenActive = false;
}
