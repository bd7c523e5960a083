using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Ui.SafeArea;

/// <summary>A window has no notches: all of it is free, whatever size the player gives it.</summary>
public sealed class SafeAreaLoader() : Loader("safe_area")
{
    protected override Task Load(LoaderCollection loaders)
    {
        var screen = Host.Current.Screen;
        screen.Resized += Update;
        Update();
        return Task.CompletedTask;

        void Update() =>
            SafeAreaUtil.Set(
                Contexts.sharedInstance.app,
                screen.WindowSize,
                new Rect(0, 0, screen.WindowSize.X, screen.WindowSize.Y),
                Configs.SafeArea.ReferenceResolution
            );
    }
}
