using Tormel.Game.Base.App;

namespace Tormel.Game.Features.MainTrack.Categories;

/// <summary>Leaves all screens and goes on at the highest level reached. New players don't need it yet.</summary>
public sealed class NextLevelButton : UiButton
{
    public NextLevelButton()
        : base(
            Kit.Text(Localization.KeyLevelCompleteContinue, new(60, FontWeight.Black, Tones.Ink))
        )
    {
        Style = UiButtonStyle.Sun;
        SizeDelta = new(560, 140);
        Active = !CorvaneService.Instance.IsFirstSession;
        AddClickListener(static _ => GoOn(Contexts.sharedInstance));
    }

    static void GoOn(Contexts contexts)
    {
        var highest = contexts.game.levelCategoriesHighestLevel.Value;
        if (highest != contexts.game.completedLevels.Value)
        {
            contexts.game.ReplaceCompletedLevels(highest);
            contexts.game.ReplaceStartLevel(highest);
        }
        contexts.app.ReplaceGoBackActions([]);
        contexts.gameState.isPause = false;
        ModalService.Instance.CloseAllScreens();
    }
}
