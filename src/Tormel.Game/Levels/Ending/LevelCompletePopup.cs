using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Levels.Ending;

/// <summary>The end of a won level: praise and the way to the next one.</summary>
[ViewAsset("Tormel LevelCompletePopup")]
public class LevelCompletePopup : Popup
{
    bool isLeaving;

    protected override void Build()
    {
        isLeaving = false;
        Celebrate();
        Figure("mascot");
        Add(
            Heading(
                At(0.4f, Celebration(LevelEndTitles.Random(Localization.KeyLevelCompleteTitle))),
                At(0.5f, Subtitle(Wins()))
            )
        );
        AddRewards();
        Add(At(1.5f, MainButton(Localization.KeyLevelCompleteContinue, Continue), atOnce: true));
    }

    /// <summary>What stands between the title and the button.</summary>
    protected virtual void AddRewards() { }

    static string Wins() =>
        Localization.Current.LevelCompleteLevel($"{LevelService.CompletedLevels + 1}");

    void Continue()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        LevelCompleteHelper.Continue(StartNextLevel);
    }

    void StartNextLevel()
    {
        LevelService.StartNextLevel();
        Close();
    }
}
