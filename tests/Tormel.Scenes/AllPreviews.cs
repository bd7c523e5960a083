using Tormel.Scenes.Previews;

namespace Tormel.Scenes;

/// <summary>Everything that `./shots` and the gallery show, in order.</summary>
public static class AllPreviews
{
    public static IEnumerable<Preview> List =>
        [
            .. PileScenes.List,
            .. WidgetSheets.List,
            .. KitSheets.List,
            .. FeedbackSheet.List,
            .. PopupFamilies.List,
            .. ServiceSheets.List,
            .. ServicePopups.List,
            .. LevelPopups.List,
            .. ModePopups.List,
            .. LeaguePreviews.List,
        ];
}
