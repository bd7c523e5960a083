using Tormel.Game.Ui.Views;

namespace Tormel.Game.Services.Tutorials.Overlays;

/// <summary>The first use of a tool: its button, then the block that it is for.</summary>
[ViewAsset("BombV2TutorialOverlay")]
[ViewAsset("DrillV2TutorialOverlay")]
[ViewAsset("MissileTutorialOverlay")]
[ViewAsset("HighlightTutorialOverlay")]
public sealed class PowerUpTutorialOverlay : TutorialOverlayView
{
    protected override void Build()
    {
        TutorialSteps.Add(Tap(Localization.KeyPowerUpTutorialTake));
        if (HintFor(Name) is { } hint)
            TutorialSteps.Add(Tap(hint));
    }

    /// <summary>The highlight works on the whole pile: it needs no block.</summary>
    static string? HintFor(string overlay) =>
        overlay switch
        {
            "BombV2TutorialOverlay" => Localization.KeyPowerUpBombHint,
            "DrillV2TutorialOverlay" => Localization.KeyPowerUpDrillHint,
            "MissileTutorialOverlay" => Localization.KeyPowerUpMissileHint,
            _ => null,
        };
}
