using Raylib_cs;
using Tormel.Desktop.Window;
using Tormel.Scenes;

namespace Tormel.Gallery;

/// <summary>
/// A window with all previews to play with. Page up and down go through them, F1 hides the list, F2 changes the theme and
/// the length of texts, F3 starts the preview again.
/// </summary>
sealed class Browser
{
    readonly Preview[] previews = [.. AllPreviews.List];
    readonly string[] names =
    [
        .. AllPreviews.List.Select(p => p.Name),
        .. AllMoments.List.Select(m => m.Name),
    ];
    int shown;
    int? wanted = 0;
    float listOffset;
    Guise guise = Guise.Light;
    bool hasList = true;

    public int Run()
    {
        using var display = new Display(Stage.Content, 1280, 800);
        while (wanted is { } next)
        {
            shown = next;
            wanted = null;
            Play(display);
        }
        return 0;
    }

    void Play(Display display)
    {
        var (width, height) = ((int)display.Window.Size.X, (int)display.Window.Size.Y);
        using var stage =
            shown < previews.Length
                ? new Stage(previews[shown], guise, width, height)
                : new Stage(AllMoments.List[shown - previews.Length], guise, width, height);
        var list = hasList ? new PreviewList(stage.Host, names, shown, i => wanted = i) : null;
        if (list != null)
            list.Offset = listOffset;
        // The key that led here must not count again.
        Raylib.PollInputEvents();
        using var loop = new GameLoop(display, stage.Host, stage.Game);
        loop.Run(HasChosen);
        listOffset = list?.Offset ?? listOffset;
    }

    bool HasChosen()
    {
        if (Raylib.IsKeyPressed(KeyboardKey.PageDown))
            wanted = (shown + 1) % names.Length;
        if (Raylib.IsKeyPressed(KeyboardKey.PageUp))
            wanted = (shown + names.Length - 1) % names.Length;
        if (Raylib.IsKeyPressed(KeyboardKey.F1))
            (hasList, wanted) = (!hasList, shown);
        if (Raylib.IsKeyPressed(KeyboardKey.F2))
            (guise, wanted) = (guise.Next, shown);
        if (Raylib.IsKeyPressed(KeyboardKey.F3))
            wanted = shown;
        return wanted != null;
    }
}
