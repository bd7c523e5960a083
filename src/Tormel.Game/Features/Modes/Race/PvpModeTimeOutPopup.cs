using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Framework.Ending;

namespace Tormel.Game.Features.Modes.Race;

/// <summary>The time is up, and somebody else leads.</summary>
[ViewAsset("PvpModeTimeOutPopup")]
public sealed class PvpModeTimeOutPopup : ModeFailPopup
{
    protected override Sound OpeningSound => Configs.Level.LevelFailedSfx;

    static RaceMode? Race => GameModeManagementService.Running as RaceMode;

    protected override void Build() =>
        Fail(
            Localization.KeyRaceTimeOutTitle,
            Localization.KeyRaceTimeOutText,
            Localization.Current.RaceTimeOutMore($"{Configs.PvpMode.ExtraTimeReward}"),
            "pvp_extra_time",
            static () => Race?.AddTime()
        );

    /// <summary>The race ends with the places as they are.</summary>
    protected override void EndGame()
    {
        if (Race != null)
            RaceMode.Finish();
    }
}
