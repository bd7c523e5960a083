using Tormel.Game.Base.App;
using Tormel.Game.Base.Rating;
using Tormel.Game.Base.Ui.Settings;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Main.MainMenu;

/// <summary>Covers a paused game: play on, or go to the settings.</summary>
[ViewAsset("Tormel MainMenu")]
public sealed class MainMenuView : ModalUiScreen, IAnyStartRoundListener, IAnyPauseRemovedListener
{
    static bool isFirstShow = true;

    readonly UiButton play = MainButton(Localization.KeyMainMenuPlayButton, Reported("play", Play));

    static MainMenuView() => Statics.OnReset(() => isFirstShow = true);

    public override UiButtonBase PlainAnswer => play;

    protected override void Make()
    {
        base.Make();
        var name = Text("Tormel", UiLabelStyle.Sky with { MaxSize = 180 }, TextAlign.Center);
        name.Shadow = new(Configs.Theme.SkyTextShadow, 10);
        var menu = Column(
            new Picture("face").Sized(700, 700),
            name,
            Gap(20),
            play,
            Quiet(Localization.KeySettingsTitle, Reported("settings", OpenSettings)),
            Quiet(Localization.KeySettingsRateButton, Reported("appstore_rating", Rate))
        );
        menu.Spacing = 40;
        menu.Width = 1000;
        Root.Put(menu);
        play.Add(new UiPulse());
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IAnyStartRoundListener>(this);
        Scope.Listen<IAnyPauseRemovedListener>(this);
    }

    /// <summary>The first menu after the start is simply there; later ones slide in.</summary>
    protected override void MoveIn(Timeline motion, bool isResuming)
    {
        base.MoveIn(motion, isResuming);
        if (isFirstShow && !CorvaneService.Instance.IsFirstSession)
            motion.TimeScale = 1000;
        isFirstShow = false;
    }

    public void OnAnyStartRound(GameStateEntity entity) => Close();

    public void OnAnyPauseRemoved(GameStateEntity entity) => Close();

    static UiButton Quiet(string text, Action click) =>
        Button(text, click, UiButtonStyle.Light).Sized(720, 140);

    static Action Reported(string button, Action click) =>
        () =>
        {
            Tracking.Instance.TrackButtonClicked(button);
            click();
        };

    static void Rate() => AppRatingService.RateUserInitiated("main_menu");

    static void Play()
    {
        var state = Contexts.sharedInstance.gameState;
        if (state.isPause)
            state.isPause = false;
        else
            state.isStartRound = true;
    }

    static void OpenSettings() => SettingsScreenView.Open();
}
