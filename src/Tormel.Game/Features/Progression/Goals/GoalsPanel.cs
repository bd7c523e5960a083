namespace Tormel.Game.Features.Progression.Goals;

/// <summary>
/// The player's goals, one below the other, at the end of a level. One of them can be skipped, and only after new work: its
/// coins would come without end otherwise.
/// </summary>
sealed class GoalsPanel : Column
{
    const float Pause = 0.2f;

    readonly Scope scope;
    readonly GoalRow[] rows;

    public static bool IsOpen => GoalsService.IsUnlocked && GoalsService.Get(0) != null;

    /// <param name="scope">The life of the popup it stands on.</param>
    /// <param name="isNewWork">What has just been won was never won before.</param>
    public GoalsPanel(Scope scope, bool isNewWork)
    {
        this.scope = scope;
        GoalsService.ReplaceImpossible();
        rows =
        [
            .. Enumerable
                .Range(0, GoalsService.Count)
                .Select(GoalsService.Get)
                .OfType<GameEntity>()
                .Select(goal => new GoalRow(goal, scope, maySkip: isNewWork)),
        ];
        foreach (var row in rows)
            row.Skipped += EndSkipping;
        Across = Align.Stretch;
        Spacing = 12;
        this.Put(rows);
    }

    void EndSkipping() => Array.ForEach(rows, static row => row.EndSkipping());

    /// <summary>One after the other they show how far the player has come, and pay.</summary>
    public void ApplyProgress()
    {
        for (var i = 0; i < rows.Length; i++)
            scope.After(i * Pause, rows[i].ApplyProgress, unscaled: true);
    }
}
