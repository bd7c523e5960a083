namespace Tormel.Game.Features.Progression.Goals;

/// <summary>Makes the three places and fills them with what was saved. What can't be read makes room for a new goal.</summary>
sealed class LoadGoalsSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        for (var place = 0; place < GoalsService.Count; place++)
        {
            var goal = contexts.game.CreateEntity();
            goal.AddGoalIndex(place);
            if (GoalsSaves.Load(place) is var (_, start, end, now))
                GoalsService.Set(goal, start, end, now);
            else if (GoalsSaves.GetKind(place) is { } last)
                goal.AddGoalType(last.Type);
        }
        // Otherwise the places are filled when the goals open.
        if (!GoalsService.IsUnlocked)
            return;
        for (var place = 0; place < GoalsService.Count; place++)
            if (GoalsService.Get(place) is { hasCurrentGoal: false } goal)
                GoalsService.Start(goal);
    }
}
