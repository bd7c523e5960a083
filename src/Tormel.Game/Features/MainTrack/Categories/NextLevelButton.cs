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
        AddClickListener(static _ =>
            LevelChoice.Play(Contexts.sharedInstance.game.levelCategoriesHighestLevel.Value)
        );
    }
}
