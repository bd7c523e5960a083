using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Progression.Rank;

/// <summary>The blocks that are still missing for the next rank, and the chest that waits there.</summary>
public sealed class NextRankRow : Row
{
    readonly ProgressRow progress;

    static GameContext Game => Contexts.sharedInstance.game;

    public NextRankRow()
    {
        var needed = NormalLevelUpBarService.BlocksNeeded;
        var filling = Math.Clamp(Game.currentUserLevelBarProgress.Value, 0, 1);
        progress = Progress(Localization.KeyRankUpNext, (int)MathF.Round(filling * needed), needed);
        Spacing = 16;
        this.Put(progress.Growing(), Chest());
    }

    /// <summary>Larger than the row: only its air reaches beyond.</summary>
    static Element Chest()
    {
        var place = new Element("chest") { SizeDelta = new(188, 136) };
        place.Put(new Picture("chest") { SizeDelta = new(260) });
        return place;
    }

    public void FillUp() => progress.FillUp();
}
