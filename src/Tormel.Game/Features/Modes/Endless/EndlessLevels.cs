/*
 * Turns the time between cleared blocks into level progress and raises the level when that
 * progress is full. Gain adds progress, Check schedules LevelUp half a second later, and LevelUp
 * looks at the conditions again before it changes anything. An open modal makes it try again
 * later; a blocker ends the attempt, and its removal calls Check anew.
 */
using Tormel.Game.Features.Modes.Endless.LevelUp;

namespace Tormel.Game.Features.Modes.Endless;

/// <summary>The level of the endless mode rises with the time that somebody really plays.</summary>
sealed class EndlessLevels(Contexts contexts)
{
    const float LevelUpSeconds = 0.5f;

    readonly GameContext game = contexts.game;
    readonly Group<GameEntity> blockers = contexts.game.GetGroup(GameMatcher.LevelCompleteBlocker);
    ScheduledCall? levelUp;

    static ITormelEndlessConfig Config => Configs.TormelEndless;

    /// <summary>
    /// Progress is the share of the level's time that has passed: 3 seconds of 60 give 0.05, held
    /// between the configured minimum and maximum. Without a time for the level the maximum counts.
    /// A clock that was set back gives a negative share, which the minimum catches.
    /// </summary>
    public void Gain()
    {
        if (game.isLevelComplete || game.isLevelFailed)
            return;
        var now = Host.Current.Clock.UtcNow;
        var seconds = (float)(now - game.endlessLastLevelProgressGain.Value).TotalSeconds;
        var times = Config.TimePerLevel;
        var needed = times.Length == 0 ? 0 : times[(game.endlessLevel.Value - 1).Mod(times.Length)];
        var gain = Math.Max(
            needed > 0
                ? Math.Min(seconds / needed, Config.MaxExperienceGain)
                : Config.MaxExperienceGain,
            Config.MinExperienceGain
        );
        game.ReplaceEndlessLevelProgress(game.endlessLevelProgress.Value + gain);
        // Starts the next span here, so no second is paid twice.
        game.ReplaceEndlessLastLevelProgressGain(now);
    }

    public void Check()
    {
        // Fast hands clear the next block before it has come.
        if (game.endlessLevelProgress.Value < 1 || levelUp is { IsCancelled: false })
            return;
        // It belongs to the pile: who leaves in this moment hears nothing of it on the main track.
        levelUp = LevelService.Scope.After(LevelUpSeconds, LevelUp);
    }

    void LevelUp()
    {
        if (game.endlessLevelProgress.Value < 1 || IsBlocked())
            return;
        if (ModalService.Instance.HasAnyModalUi)
        {
            // One thing after the other.
            Check();
            return;
        }
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
        Sounds.Play(Configs.Level.LevelCompleteSfx, 0.3f);
        // Progress of 2.3 gives two levels at once. The remaining 0.3 is dropped by the next line.
        game.ReplaceEndlessLevel(game.endlessLevel.Value + (int)game.endlessLevelProgress.Value);
        game.ReplaceEndlessLevelProgress(0);
        game.Open<EndlessLevelUpMilestonePopupView>();
        game.endlessLevelExitTrackingData.Value.RanksComplete++;
        Tracking.Instance.TrackEndlessLevelComplete(game.endlessLevel.Value);
    }

    /// <summary>
    /// Not a plain question: if no blocker is marked yet, it marks the first one as the one that
    /// holds up the level.
    /// </summary>
    bool IsBlocked()
    {
        if (game.blockingLevelCompleteEntity != null)
            return true;
        if (blockers.FirstOrDefault() is not { } blocker)
            return false;
        blocker.isBlockingLevelComplete = true;
        return true;
    }
}
