using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Crates;

namespace Tormel.Game.Builder.Tutorial;

/// <summary>Crates until the deck is full.</summary>
[ViewAsset("TutorialButtonView")]
public sealed class ButtonLesson : LessonView
{
    protected override string Text => Localization.KeyBuilderLessonButton;

    protected override Rect? Target => SpawnButton.Area;

    /// <summary>The crates that come are seen on the deck.</summary>
    protected override Rect Clear(Rect target)
    {
        var builder = Contexts.brisquell;
        var deck = GridService.GridToWorld(new Vector2Int(0, GridService.CrateRow));
        var top =
            BoardCamera.WorldToScreen(builder, deck).Y + BoardCamera.PixelsPerCell(builder) / 2;
        return target with { Height = Math.Max(target.Height, top - target.MinY) };
    }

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
