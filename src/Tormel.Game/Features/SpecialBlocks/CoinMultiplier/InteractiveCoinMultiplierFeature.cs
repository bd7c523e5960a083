/*
 * Sets or clears the game-wide availability flag whenever LevelComplete is added, so each
 * completed level overwrites the answer of the one before. IsOffered picks the rule by level type:
 * the track rule needs a filled progress track whose step is switched on in the config, the
 * challenge rule depends on its own switches and on the challenge's reward, and other types get no
 * offer.
 */
using Tormel.Game.Features.Challenges.Ending;

namespace Tormel.Game.Features.SpecialBlocks.CoinMultiplier;

/// <summary>Decides with each won level whether its coins can be multiplied.</summary>
sealed class InteractiveCoinMultiplierFeature : Feature
{
    const int FullTrack = 100;

    readonly GameContext game;

    public InteractiveCoinMultiplierFeature(Contexts contexts)
    {
        game = contexts.game;
        Add(
            game.On(GameMatcher.LevelComplete.Added(), _ =>
                game.isInteractiveCoinMultiplierAvailable = IsOffered
            )
        );
    }

    static IInteractiveCoinMultiplierConfig Config => Configs.InteractiveCoinMultiplier;

    bool IsOffered =>
        LevelService.CurrentLevelType switch
        {
            LevelService.MainTrack => IsOfferedOnTrack,
            LevelService.Challenge => IsOfferedOnChallenge,
            _ => false,
        };

    bool IsOfferedOnTrack =>
        Config.InteractiveCoinMultiplierNormalLevelEnabled
        && game is { hasProgressionTrackStatus: true, hasProgressionTrackTargetIndex: true }
        && game.progressionTrackStatus.CurrentProgress >= FullTrack
        && IsOnAtStep(game.progressionTrackTargetIndex.Value - 1)
        && LevelService.CompletedLevels + 1 >= Config.InteractiveCoinMultiplierMinLevel;

    bool IsOfferedOnChallenge =>
        Config.InteractiveCoinMultiplierChallengeEnabled
        && (
            Config.InteractiveCoinMultiplierChallengeAlreadyClaimedEnabled || ChallengeReward.IsFull
        );

    /// <summary>
    /// The list repeats after five steps, so step 7 reads entry 2. Text that doesn't parse, an
    /// empty or too short list, and step -1 (target index 0) all mean no offer.
    /// </summary>
    static bool IsOnAtStep(int step) =>
        SafeJson.TryParse(
            Config.InteractiveCoinMultiplierEnabledOnMilestones,
            out bool[]? milestones
        )
        && milestones.Length > 0
        && milestones.ElementAtOrDefault(step % 5);
}
