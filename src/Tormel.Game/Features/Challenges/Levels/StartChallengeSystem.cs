using Tormel.Game.Features.MainTrack;
using Tormel.Game.Features.MainTrack.Reports;
using Tormel.Game.Features.Modes.Framework;

namespace Tormel.Game.Features.Challenges.Levels;

/// <summary>Puts a challenge of the current category in the place of whatever is played.</summary>
sealed class StartChallengeSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.StartChallenge.Added())
{
    readonly GameContext game = contexts.game;

    protected override void Execute(List<GameEntity> requests)
    {
        foreach (var request in requests)
            request.isDestroyed = true;
        if (game.levelProvider.Value is not IChallengeLevelProvider provider)
            return;
        ModalService.Instance.CloseAllPopups();
        // It couldn't end while a mode waits for the end of its own level.
        GameModeManagementService.MakeWay();
        var level = requests[^1].startChallenge.Value;
        LevelService.Begin(LevelService.Challenge, level, number => Build(provider, number));
        // The challenge of the day reports for itself.
        if (level != CustomLevelProvider.DailyChallenge)
            Tracking.Instance.TrackLevelStart(
                level,
                level,
                reused: false,
                LevelService.Challenge,
                requests
                    .FindLast(static request => request.hasStartLevelLocation)
                    ?.startLevelLocation.Value
                    ?? "main_ui"
            );
    }

    void Build(IChallengeLevelProvider provider, int level)
    {
        game.isLevelCompleteRequested = false;
        LevelService.InitializeChallengeMetaData(
            level,
            ChallengesService.GetChallengeSave(level)?.MetaData ?? ""
        );
        var attempt = game.currentLevelMetaData;
        attempt.Data.Retries++;
        game.ReplaceCurrentLevelMetaData(attempt.Level, attempt.Type, attempt.Data);
        provider.CreateChallenge(level);
    }
}
