using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Modes.Endless;

namespace Tormel.Game.Features.Progression.Goals;

/// <summary>Small aims beside the levels, with coins for reaching them.</summary>
sealed class GoalsFeature : Feature
{
    readonly Contexts contexts;

    GameContext Game => contexts.game;

    public GoalsFeature(Contexts contexts)
    {
        this.contexts = contexts;
        Add(new LoadGoalsSystem(contexts));
        Add(new AtStart(CountSession));
        Add(Game.On(GameMatcher.CurrentLevel.Added(), Unlock));
        Add(Game.On(GameMatcher.GoalsUnlocked.Added(), StartMissing));
        Add(Game.On(GameMatcher.GoalStart.Added(), StartNext));
        // Whoever shows a goal hears that it is reached before the next one takes its place.
        Add(
            Game.On(GameMatcher.GoalComplete.Added(), static goals =>
                goals.ForEach(static goal => goal.isGoalStart = true)
            )
        );
        CountBlocks();
        CountWins();
        CountEndless();
        Add(Game.On(GameMatcher.GoalApplyProgress.Added(), ApplyProgress));
    }

    void CountBlocks()
    {
        Add(Game.On(GameMatcher.MovedOut.Added(), blocks =>
            {
                var count = blocks.Count(static block => block.hasBlockVolume && block.hasView);
                GoalsService.Advance(GoalType.RemoveBlocks, goal => goal.Count + count);
                GoalsService.Advance(GoalType.ChainTap, goal => goal.Count + count);
            }));
        Add(
            Game.On(GameMatcher.Bump.Added(), _ =>
                GoalsService.Advance(GoalType.ChainTap, BreakChain)
            )
        );
        Add(new CountClashesSystem(contexts));
    }

    void CountWins()
    {
        Add(Game.On(GameMatcher.LevelComplete.Added(), _ =>
            {
                if (LevelService.IsMainTrack)
                    GoalsService.Advance(GoalType.LevelCompletes, static goal => goal.Count + 1);
                GoalsService.Advance(GoalType.LevelProgress, static goal => goal.Kind.Now());
                CountSession();
            }));
        Add(Game.On(GameMatcher.ChallengeState.Added(), challenges =>
            {
                var won = challenges.Count(static challenge =>
                    challenge.challengeState.Value == ChallengeState.Completed
                );
                if (
                    !LevelService.IsMainTrack
                    && LevelService.CurrentLevelType == LevelService.Challenge
                )
                    GoalsService.Advance(GoalType.ChallengeCompletes, goal => goal.Count + won);
            }));
        Add(Game.On(GameMatcher.SkinUnlocked.Added(), _ => Follow(GoalType.UnlockSkins)));
    }

    void CountEndless()
    {
        Add(Game.On(GameMatcher.EndlessLevel.Added(), _ => Follow(GoalType.EndlessProgress)));
        Add(Game.On(GameMatcher.EndlessClearedBlocks.Added(), _ => Follow(GoalType.EndlessBlocks)));
        Add(Game.On(GameMatcher.EndlessLayerClearRequested.Added(), _ =>
            {
                if (EndlessService.IsEndlessModeActive(contexts))
                    GoalsService.Advance(GoalType.EndlessLayerClears, static goal =>
                        goal.Count + 1
                    );
            }));
    }

    static void Follow(GoalType type) => GoalsService.Advance(type, static goal => goal.Kind.Now());

    /// <summary>A chain that was long enough stays so.</summary>
    static int BreakChain(GoalState goal) =>
        goal.Count >= goal.Kind.Amounts.After(GoalsSaves.Completed[$"{GoalType.ChainTap}"])
            ? goal.Count
            : 0;

    /// <summary>Each run of the game counts once.</summary>
    void CountSession()
    {
        if (Game.isSessionsInDayCounted)
            return;
        GoalsService.Advance(GoalType.SessionsInDay, goal =>
        {
            Game.isSessionsInDayCounted = true;
            return goal.Count + 1;
        });
    }

    void Unlock(List<GameEntity> entities)
    {
        var config = Configs.TormelGoals;
        Game.isGoalsUnlocked =
            config.Enabled
            && (
                LevelService.HasLevelType && LevelService.CurrentLevelType == LevelService.Challenge
                || config.MinLevelForGoals <= LevelService.CurrentLevel
            );
    }

    void StartMissing(List<GameEntity> entities)
    {
        for (var place = 0; place < GoalsService.Count; place++)
            if (GoalsService.Get(place) is { hasCurrentGoal: false } goal)
                GoalsService.Start(goal);
        CountSession();
    }

    static void StartNext(List<GameEntity> goals) => goals.ForEach(GoalsService.Start);

    static void ApplyProgress(List<GameEntity> goals) => goals.ForEach(GoalsService.ApplyProgress);
}
