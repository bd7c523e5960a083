namespace Tormel.Game.Features.Tutorials.Overlays;

/// <summary>The first use of a tool: its button, then the block that it is for.</summary>
[ViewAsset("BombV2TutorialOverlay")]
[ViewAsset("DrillV2TutorialOverlay")]
[ViewAsset("MissileTutorialOverlay")]
[ViewAsset("HighlightTutorialOverlay")]
public sealed class PowerUpTutorialOverlay : TutorialOverlayView
{
    protected override void Build()
    {
        var (use, block) = TextsOf(Name);
        TutorialSteps.Add(Tap(use));
        if (block != null)
            TutorialSteps.Add(Tap(block));
    }

    /// <summary>What the tool is good for, and which block it wants. The highlight works on the whole pile.</summary>
    static (string Use, string? Block) TextsOf(string overlay) =>
        overlay switch
        {
            "BombV2TutorialOverlay" => (
                Localization.KeyPowerUpTutorialBomb,
                Localization.KeyPowerUpBombHint
            ),
            "DrillV2TutorialOverlay" => (
                Localization.KeyPowerUpTutorialDrill,
                Localization.KeyPowerUpDrillHint
            ),
            "MissileTutorialOverlay" => (
                Localization.KeyPowerUpTutorialMissile,
                Localization.KeyPowerUpMissileHint
            ),
            _ => (Localization.KeyPowerUpTutorialHighlight, null),
        };
}
