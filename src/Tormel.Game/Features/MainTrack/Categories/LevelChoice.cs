namespace Tormel.Game.Features.MainTrack.Categories;

/// <summary>Starts a level that the player has chosen; the main track goes on from there.</summary>
static class LevelChoice
{
    public static void Play(int level)
    {
        var contexts = Contexts.sharedInstance;
        if (!LevelService.IsMainTrack || level != LevelService.CompletedLevels)
            LevelService.StartLevel(level);
        contexts.app.ReplaceGoBackActions([]);
        ModalService.Instance.CloseAllScreens();
        ModalService.Instance.CloseAllPopups();
        contexts.gameState.isPause = false;
    }
}
