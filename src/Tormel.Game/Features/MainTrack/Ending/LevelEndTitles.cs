using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.MainTrack.Ending;

/// <summary>
/// One text holds several titles with commas between them; each end of a level shows one, never the same twice in a row.
/// </summary>
static class LevelEndTitles
{
    const float ShareOfNearly = 0.2f;

    static string last = "";

    static LevelEndTitles() => Statics.OnReset(static () => last = "");

    /// <summary>Title and text of a lost level. Only who has cleared nearly all of it was close.</summary>
    /// <param name="reason">What the level was lost by.</param>
    public static (string Title, string Text) OfLoss(string reason)
    {
        var game = Contexts.sharedInstance.game;
        return
            game.hasCurrentLevelMaximumNumberOfBlocks
            && BlockService.BlockGroup.Count
                <= game.currentLevelMaximumNumberOfBlocks.Value * ShareOfNearly
            ? (Random(Localization.KeyLevelFailTitle), reason)
            : (reason, Localization.KeyLevelFailText);
    }

    public static string Random(string key)
    {
        var titles = Localization
            .Current[key]
            .Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        if (titles.Length > 1)
            titles = [.. titles.Where(static title => title != last)];
        last = titles.Length > 0 ? RandomService.View.Element(titles) : "";
        return last;
    }
}
