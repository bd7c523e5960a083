namespace Tormel.Game.Features.Progression.Goals;

/// <summary>
/// The player's three goals. Blocks, levels and skins are counted all the time; whether a goal is reached is decided when the
/// player looks at it, and its coins are owed from that step on.
/// </summary>
public static class GoalsService
{
    public const string Place = "goal_complete";
    public const int Count = 3;

    static readonly Matcher<GameEntity> running = GameMatcher.AllOf(
        GameMatcher.GoalIndex,
        GameMatcher.CurrentGoal,
        GameMatcher.CurrentGoalState
    );

    static GameContext Game => Contexts.sharedInstance.game;

    public static bool IsUnlocked => Game.isGoalsUnlocked;

    public static GameEntity? Get(int place) => Game.GetEntityWithGoalIndex(place);

    /// <summary>The text of a goal, or that there is none left.</summary>
    public static string Describe(GameEntity goal) =>
        goal.hasCurrentGoal
            ? goal.currentGoal.End.GetDescription(Localization.Current, goal.currentGoal.Start)
            : Localization.Current[Localization.KeyGoalsNoMoreLeft];

    /// <summary>Counts for the running goals of a kind.</summary>
    public static void Advance(GoalType type, Func<GoalState, int> count)
    {
        if (!IsUnlocked)
            return;
        foreach (var goal in Game.GetGroup(running).GetEntities())
        {
            if (goal.currentGoalState.Value is not GoalState state || state.Kind.Type != type)
                continue;
            var now = count(state);
            if (now == state.Count)
                continue;
            state.Count = now;
            GoalsSaves.Write(goal.goalIndex.Value, state);
        }
    }

    /// <summary>Decides whether the goal is reached.</summary>
    public static void ApplyProgress(GameEntity goal)
    {
        if (!goal.hasCurrentGoal || !goal.hasCurrentGoalState || goal.isGoalComplete)
            return;
        var (start, end, now) = States(goal);
        var progress = 0f;
        if (now.IsComplete(start, end, ref progress))
            Complete(goal);
        else if (progress < 0)
            GoalsSaves.Write(goal.goalIndex.Value, start, end, now);
        goal.ReplaceGoalProgress(progress);
    }

    /// <param name="isSkipped">The player has watched a break instead; the next one of its kind asks for no more.</param>
    public static void Complete(GameEntity goal, bool isSkipped = false)
    {
        if (goal.isGoalComplete || !goal.hasCurrentGoal)
            return;
        var place = goal.goalIndex.Value;
        if (!isSkipped)
            GoalsSaves.Completed[$"{goal.goalType.Value}"]++;
        Grants.Owe(new(Place, LevelUpRewardType.Coin, goal.goalCurrencyReward.Value, place));
        GoalsSaves.Forget(place);
        goal.isGoalComplete = true;
    }

    /// <summary>Pays what a goal has brought. Nothing when that has happened.</summary>
    public static void Pay(int place, Vector2 from, string description) =>
        Grants.Pay(Place, from, $"goal_\"{description}\"", place);

    /// <summary>Gives a place another goal, of a kind that none of the three had until now.</summary>
    public static void Start(GameEntity goal)
    {
        var taken = Game.GetGroup(GameMatcher.GoalType)
            .Select(static other => other.goalType.Value)
            .ToHashSet();
        var kind = RandomService.Game.Element(
            Array.FindAll(GoalKind.All, kind => kind.IsPossible && !taken.Contains(kind.Type))
        );
        var start = kind.Start();
        Set(goal, start, kind.End(start, GoalsSaves.Completed[$"{kind.Type}"]), kind.Start());
        goal.ReplaceGoalProgress(0);
        GoalsSaves.Write(
            goal.goalIndex.Value,
            start,
            (GoalState)goal.currentGoal.End,
            (GoalState)goal.currentGoalState.Value
        );
        if (kind.IsDaily)
            Game.isSessionsInDayCounted = true;
    }

    /// <summary>The endless mode may have been switched off since its goals were given.</summary>
    public static void ReplaceImpossible()
    {
        for (var place = 0; place < Count; place++)
            if (
                Get(place) is { hasGoalType: true, hasCurrentGoal: true } goal
                && GoalKind.Of(goal.goalType.Value) is { IsEndless: true, IsPossible: false } kind
            )
            {
                Log.Info($"aborted goal {kind.Type}. Endless unavailable");
                Start(goal);
            }
    }

    /// <summary>Puts a goal into its place, new or as it was saved.</summary>
    public static void Set(GameEntity goal, GoalState start, GoalState end, GoalState now)
    {
        goal.isGoalStart = goal.isGoalComplete = false;
        goal.ReplaceCurrentGoalState(now);
        goal.ReplaceCurrentGoal(start, end);
        goal.ReplaceGoalCurrencyReward(end.Kind.GetReward(start, end));
        goal.ReplaceGoalType(end.Kind.Type);
    }

    static (GoalState Start, GoalState End, GoalState Now) States(GameEntity goal) =>
        (
            (GoalState)goal.currentGoal.Start,
            (GoalState)goal.currentGoal.End,
            (GoalState)goal.currentGoalState.Value
        );
}
