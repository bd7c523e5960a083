using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Framework.Ending;

namespace Tormel.Game.Features.Modes.Race;

/// <summary>The end of a race: the places, one after the other, and coins for the winner.</summary>
[ViewAsset("PvpModeLevelEnd")]
public sealed class PvpModeLevelEndPopup : GameModeLevelCompletePopup
{
    const float SecondsPerRow = 0.3f;

    static RaceMode? Race => GameModeManagementService.Running as RaceMode;

    protected override bool IsWin => Race?.Place is 1 or null;

    protected override string Headline =>
        IsWin ? base.Headline
        : Race?.Place == 2 ? Localization.KeyRaceSecond
        : Localization.KeyRaceThird;

    protected override string Subline => IsWin ? Localization.KeyRaceFirst : "";

    protected override void AddRewards()
    {
        if (Race is { } race)
            Add(RacerRow.List(race.Standings, (i, row) => At(0.6f + SecondsPerRow * i, row)));
        base.AddRewards();
    }

    protected override void CompleteCurrentLevel()
    {
        PayOnce(1);
        Race?.LeaveFinished();
    }
}
