/*
 * Covers the window while the game loads and moves a bar along with the loading progress of
 * CorvaneService. Show creates the view under a root of its own, and the constructor subscribes it
 * to progress, readiness and the splash blockers. Blockers only switch it off and on again through
 * Active, whereas readiness destroys the root and the view with it. Destroyed then takes back what
 * the constructor set up.
 */
using SkiaSharp;
using Tormel.Game.Base.App;
using Tormel.Game.Base.Themes;

namespace Tormel.Game.Base.Splash;

/// <summary>Covers the game until it is ready, and shows how far it has come.</summary>
public sealed class SplashScreenView : Element, IAnySplashScreenBlockersListener
{
    const int StepsAfterReady = 3;

    /// <summary>
    /// The flag is static and so outlives a view; it has to be cleared along with the other
    /// statics.
    /// </summary>
    static SplashScreenView() => Statics.OnReset(static () => IsShown = false);

    readonly Scope scope = Host.Current.Scope.Child("splash");
    readonly Bar bar = new()
    {
        From = Tones.Sun,
        To = (theme, _) => theme.Sun.Face,
        Track = Track,
    };

    static Color Track(IThemeConfig theme, IGround? ground) => Color.White.WithAlpha(0.35f);

    /// <summary>Nothing else can be seen.</summary>
    public static bool IsShown { get; private set; }

    /// <summary>Puts it over everything there is.</summary>
    public static SplashScreenView Show()
    {
        var root = Host.Current.Interface.AddRoot(
            "splash",
            (int)CanvasLayer.Splash,
            RootArea.Window
        );
        var splash = new SplashScreenView();
        splash.SetParent(root, keepWorld: false);
        return splash;
    }

    SplashScreenView()
        : base("splash")
    {
        IsShown = true;
        CatchesPointer = true;
        Fill();
        var name = new UiLabel("Tormel", UiLabelStyle.Sky with { MaxSize = 200 })
        {
            Shadow = new(Configs.Theme.SkyTextShadow, 10),
        };
        this.Put(
            Kit.Column(new Picture("face").Sized(620, 620), name, Kit.Gap(60), bar.Sized(620, 44))
                .Wide(1000)
        );
        // The event tells only of later changes, so the progress made before this view existed is
        // fetched once by hand.
        SetProgress(CorvaneService.Instance.LoadingProgress);
        CorvaneService.Instance.LoadingProgressed += SetProgress;
        GameStateService.Instance.ReadyChanged += ReadyChanged;
        scope.Listen<IAnySplashScreenBlockersListener>(this);
    }

    /// <summary>
    /// One reason is enough to hide the view: when one of two is removed, the count is still 1 and
    /// the view stays away.
    /// </summary>
    public void OnAnySplashScreenBlockers(
        AppEntity entity,
        HashSet<SplashScreenBlockerReason> value
    ) => Active = value.Count == 0;

    protected override void Draw(SKCanvas canvas)
    {
        var violet = Configs.Theme.Violet;
        canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), 0, violet.Top, violet.Face);
        canvas.Glow(new(Size.X / 2, Size.Y * 0.42f), Size.Y * 0.6f, Color.White.WithAlpha(0.35f));
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        IsShown = false;
        // The services hold these handlers, so without this they would go on calling a view that
        // is gone.
        CorvaneService.Instance.LoadingProgressed -= SetProgress;
        GameStateService.Instance.ReadyChanged -= ReadyChanged;
        scope.End();
    }

    void SetProgress(float progress)
    {
        // NaN leaves the bar where it was.
        if (!float.IsNaN(progress))
            bar.Value = progress;
    }

    void ReadyChanged(bool isReady)
    {
        // The parent is the root that Show added, so it must go too. The wait is 3 times
        // Host.StepSeconds, in unscaled time.
        if (isReady)
            scope.After(
                StepsAfterReady * Host.StepSeconds,
                () => Parent?.Destroy(),
                unscaled: true
            );
    }
}
