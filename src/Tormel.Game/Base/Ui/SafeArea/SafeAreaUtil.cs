namespace Tormel.Game.Base.Ui.SafeArea;

/// <summary>What notches take from the screen, in pixels and in the units of the interface.</summary>
public static class SafeAreaUtil
{
    /// <summary>A screen that reports more than this at its top means something else.</summary>
    const int HighestTop = 300;

    /// <param name="safe">The part of the screen that is free to use, in pixels from the bottom left.</param>
    public static void Set(AppContext app, Vector2 screen, Rect safe, Vector2 reference)
    {
        var top = (int)screen.Y - (int)(safe.Y + safe.Height);
        if (top > HighestTop)
            top = 0;
        var bottom = (int)safe.Y;
        app.ReplaceSafeArea(top, bottom, 0, 0);

        var border = new Vector2(0, top + bottom);
        var canvas = (border + screen) / screen * reference;
        app.ReplaceSafeAreaFactor(border, border / screen * canvas, canvas);
    }

    /// <summary>A height in pixels of the screen as one of the interface.</summary>
    public static int CalculatePhysicalHeight(float height)
    {
        var factor = Contexts.sharedInstance.app.safeAreaFactor;
        return factor.BorderScreenSize.Y > 0
            ? (int)(factor.BorderCanvasSize.Y * height / factor.BorderScreenSize.Y)
            : (int)height;
    }
}
