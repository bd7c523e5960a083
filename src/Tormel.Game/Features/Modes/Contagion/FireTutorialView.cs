using Tormel.Game.Features.Modes.Tutorials;

namespace Tormel.Game.Features.Modes.Contagion;

/// <summary>The first fire. It points at blocks that the first level has there.</summary>
[ViewAsset("FireModeTutorial")]
sealed class FireTutorialView : GameModeTutorialOverlayView
{
    protected override void Build()
    {
        Tap(Localization.KeyModeTutorialFireSave, new(0, 0, 7));
        Tap(Localization.KeyModeTutorialFireSpreads, new(-2, 0, 10));
        Tap(Localization.KeyModeTutorialFireNeighbours, new(-1, 0, 10));
        Tap(Localization.KeyModeTutorialFireQuick, new(-2, 0, 9));
    }
}
