namespace Tormel.Game.Features.MainTrack.Ending;

/// <summary>A lost level that can only be started again.</summary>
[ViewAsset("Tormel LevelFailPopup")]
public sealed class LevelFailPopup : FailPopup
{
    protected override void Build()
    {
        var (title, text) = LevelEndTitles.OfLoss(Localization.KeyLevelFailLost);
        Fail(title, text, LevelRestart.AfterFail);
    }
}
