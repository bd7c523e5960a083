using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Progression.Moves;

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
