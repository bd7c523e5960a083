using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Progression.Moves;

/// <summary>Tells once that ranks bring moves. It goes by itself after a while.</summary>
[ViewAsset("MovesOnRankUpTutorialPopup")]
public sealed class MovesOnRankUpTutorial : SimplePopup
{
    protected override void Build()
    {
        Add(
            Emblem("moves"),
            Title(Localization.KeyTormelMovesOnRankUpTutorialHint),
            MainAnswer(Localization.KeyMovesOnMainTrackTutorialPopupCloseButtonText)
        );
        Scope.After(Configs.MovesOnRankUp.TutorialCloseDelay, Close, unscaled: true);
    }
}
