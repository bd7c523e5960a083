using Tormel.Game.Builder.Board;

namespace Tormel.Game.Builder.Tutorial;

/// <summary>Crates are emptied until the first rows are full.</summary>
[ViewAsset("TutorialCratesView")]
public sealed class CratesLesson : LessonView
{
    const int Rows = 2;

    protected override string Text => Localization.KeyBuilderLessonCrates;

    protected override float HoldSeconds => 1.2f;

    protected override bool PointsAtTarget => false;

    protected override Rect? Target
    {
        get
        {
            for (var x = 0; x < Contexts.brisquell.loadedBoard.Value.Width; x++)
                if (
                    Contexts.brisquell.GetEntityWithBoardPosition(new(x, GridService.CrateRow)) is
                    { } crate
                )
                    return PlaceOf(crate);
            return null;
        }
    }

    /// <summary>The first rows are where the things from the crates land. The words stay where they are, crate after crate.</summary>
    protected override Rect Clear(Rect target) =>
        new(0, target.MinY, Screen.ColumnWidth, target.Height * (Rows + 2));

    protected override void OnUpdate()
    {
        if (!Contexts.brisquell.hasLoadedBoard)
            return;
        base.OnUpdate();
        // Who has emptied all crates has learned it too.
        if (IsFull() || Target == null)
            End();
    }

    bool IsFull()
    {
        for (var x = 0; x < Contexts.brisquell.loadedBoard.Value.Width; x++)
        for (var y = 0; y < Rows; y++)
            if (Contexts.brisquell.GetEntityWithBoardPosition(new(x, y)) == null)
                return false;
        return true;
    }
}
