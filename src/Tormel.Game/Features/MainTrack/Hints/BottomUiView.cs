using Tormel.Game.Base.Ui.Blockers;
using Tormel.Game.Blocks.Interface;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.MainTrack.Hints;

/// <summary>
/// Help for a level that is played again: a hint and a skip, after the power-ups. It stays away at the first attempt.
/// </summary>
[ViewAsset("Tormel BottomUiSkip")]
public sealed class BottomUiView
    : DefaultGameUiView,
        IAnyCurrentLevelListener,
        IAnyLevelCompleteListener,
        IAnyLevelCompleteRemovedListener,
        IAnyLevelFailedListener,
        IAnyLevelFailedRemovedListener,
        IAnyLevelHintListener,
        IAnyLevelHintRemovedListener
{
    const float FadeTime = 0.5f;

    readonly Element bar = new("help");
    UiButton hint = null!;
    UiButton skip = null!;
    Timeline? fade;
    int lastLevel;
    bool isAgain;

    public override bool IsVisible =>
        base.IsVisible
        && isAgain
        && LevelService.IsMainTrack
        && Contexts.game
            is { isLevelComplete: false, isLevelFailed: false, hasCompletedLevels: true }
        && LevelService.CompletedLevels >= Configs.Level.MinLevelForBottomUi;

    protected override void Make()
    {
        hint = Help("search", Localization.KeyBottomUiHint, "level_hint", LevelHelp.GiveHint);
        skip = Help("forward", Localization.KeyBottomUiSkip, "level_skip", LevelHelp.Skip);
        bar.Fill();
        bar.Alpha = 0;
        bar.Put(hint.On(Spots.Hint), skip.On(Spots.Skip));
        Root.Put(bar);
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        lastLevel = -1;
        bar.Active = false;
        base.Link(contexts, entity);
        Scope.Listen<IAnyCurrentLevelListener>(this);
        Scope.Listen<IAnyLevelCompleteListener>(this);
        Scope.Listen<IAnyLevelCompleteRemovedListener>(this);
        Scope.Listen<IAnyLevelFailedListener>(this);
        Scope.Listen<IAnyLevelFailedRemovedListener>(this);
        Scope.Listen<IAnyLevelHintListener>(this);
        Scope.Listen<IAnyLevelHintRemovedListener>(this);
    }

    public void OnAnyCurrentLevel(GameEntity entity, int value)
    {
        isAgain = LevelService.CompletedLevels == lastLevel || Contexts.game.hasLevelHint;
        lastLevel = LevelService.CompletedLevels;
        UpdateVisible();
    }

    public void OnAnyLevelComplete(GameEntity entity) => UpdateVisible();

    public void OnAnyLevelCompleteRemoved(GameEntity entity) => UpdateVisible();

    public void OnAnyLevelFailed(GameEntity entity) => UpdateVisible();

    public void OnAnyLevelFailedRemoved(GameEntity entity) => UpdateVisible();

    public void OnAnyLevelHint(GameEntity entity, int value) => UpdateVisible();

    public void OnAnyLevelHintRemoved(GameEntity entity) => UpdateVisible();

    public override void UpdateVisible()
    {
        hint.IsEnabled = !Contexts.game.isLevelFailed && !Contexts.game.hasLevelHint;
        skip.IsEnabled = !Contexts.game.isLevelFailed;
        // While it fades out, a mode may have begun that knows no such help.
        bar.IsInteractive = IsVisible;
        if (IsVisible)
        {
            bar.Active = true;
            FadeTo(1);
        }
        else if (bar.Active)
            FadeTo(0).OnComplete(() => bar.Active = false);
    }

    Timeline FadeTo(float alpha)
    {
        fade?.Stop();
        fade = Timeline.In(Scope);
        fade.Unscaled = true;
        return fade.Then(Tweens.Alpha(bar, alpha, FadeTime));
    }

    /// <summary>A button that helps after a short break.</summary>
    UiButton Help(string icon, string name, string place, Action help)
    {
        var face = Column(Icon(icon, 70, Tones.Accent), Text(name, UiLabelStyle.Small));
        face.Spacing = 4;
        var button = new UiButton(face) { Style = UiButtonStyle.Light, Inset = 14 };
        var price = new Badge("", 48) { Tone = Tones.Violet };
        price.Put(Icon("video", 30, Tones.White).At(new(0.5f)));
        button.Put(price.At(Vector2.One, -12, -12));
        button.AddClickListener(_ => LevelHelp.Ask(button, place, help, UpdateVisible));
        return button;
    }
}
