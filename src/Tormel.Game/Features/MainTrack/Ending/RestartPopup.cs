using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.MainTrack.Ending;

/// <summary>
/// Asks before all removed blocks come back: the button stands close to others. A level that ends meanwhile answers the
/// question.
/// </summary>
[ViewAsset("RestartPopup")]
public sealed class RestartPopup : SimplePopup, IAnyLevelCompleteListener, IAnyLevelFailedListener
{
    /// <summary>Opens it unless the level is over.</summary>
    public static void Ask()
    {
        if (LevelRestart.IsPossible)
            Contexts.sharedInstance.game.Open<RestartPopup>();
    }

    protected override void Build()
    {
        Scope.Listen<IAnyLevelCompleteListener>(this);
        Scope.Listen<IAnyLevelFailedListener>(this);
        Add(
            Emblem("retry"),
            Title(Localization.KeyGameMenuRestart),
            Copy(Localization.KeyGameMenuRestartCopy),
            MainAnswer(Localization.KeyLevelFailContinue, LevelRestart.FromLevel)
        );
        CloseButton();
    }

    public void OnAnyLevelComplete(GameEntity entity) => Close();

    public void OnAnyLevelFailed(GameEntity entity) => Close();
}
