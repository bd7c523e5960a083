using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Crates;

namespace Tormel.Game.Builder.Tutorial;

/// <summary>Crates until the deck is full.</summary>
[ViewAsset("TutorialButtonView")]
public sealed class ButtonLesson : LessonView
{
    protected override string Text => Localization.KeyBuilderLessonButton;

    protected override Rect? Target => SpawnButton.Area;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (
            Contexts.brisquell.hasLoadedBoard
            && !GridService.TryGetEmptyGridPositionInCrateRow(Contexts.brisquell, out _)
        )
            End();
    }
}
