using Tormel.Game.Features.Modes.Framework;

namespace Tormel.Game.Features.Modes.Race;

/// <summary>The racers come in one after the other. It goes by itself after a while, or with a press.</summary>
[ViewAsset("PvpMatchMaking")]
public sealed class PvpMatchMakingPopup : SimplePopup
{
    const float SecondsToRead = 2;

    protected override void Build()
    {
        var config = Configs.PvpMode;
        var title = Kit.Title(Localization.KeyRaceFinding);
        Add(title);
        var seconds = 0.3f;
        if (GameModeManagementService.Running is RaceMode race)
            Add(RacerRow.List(race.Standings, (_, row) =>
                {
                    Pop(seconds, row);
                    seconds += RandomService.View.Float(
                        config.MinPlayerFindDuration,
                        config.MaxPlayerFindDuration
                    );
                }));
        At(seconds, () => title.LocalizeTextKey = Localization.KeyRaceFound);
        // Who is in a hurry needn't meet them all.
        Add(At(0.6f, MainAnswer(Localization.KeyAnswerPlay)));
        At(seconds + config.DelayAfterPlayersFound + SecondsToRead, Close);
    }
}
