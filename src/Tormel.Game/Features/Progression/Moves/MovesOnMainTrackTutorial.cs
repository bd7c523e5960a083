using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Progression.Moves;

/// <summary>Tells once that moves count from now on.</summary>
[ViewAsset("MovesOnMainTrackTutorialUiPopup")]
public sealed class MovesOnMainTrackTutorial : SimplePopup
{
    protected override void Build() =>
        Add(
            Emblem("moves"),
            Title(Localization.KeyMovesOnMainTrackTutorialPopupTitle),
            Copy(Localization.KeyMovesOnMainTrackTutorialPopupDescription),
            MainAnswer(Localization.KeyMovesOnMainTrackTutorialPopupCloseButtonText)
        );
}
