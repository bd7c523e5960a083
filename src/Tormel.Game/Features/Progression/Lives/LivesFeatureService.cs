namespace Tormel.Game.Features.Progression.Lives;

/// <summary>
/// How many lives of a kind are left. To change it, ask: <c>game.CreateEntity().AddLifeOperationRequest(id, ...)</c>.
/// </summary>
public static class LivesFeatureService
{
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>It is switched on, and the player has come far enough.</summary>
    public static bool IsLifeCategoryActive(string categoryId) =>
        Find(categoryId) is { } category
        && category.Enabled
        && (!category.HasActivationLevel || Level >= category.ActivationLevel);

    static int Level => Game.hasCurrentLevelMetaData ? Game.currentLevelMetaData.Level + 1 : 0;

    /// <summary>-1 for an unknown kind.</summary>
    public static int GetLives(string categoryId) =>
        Find(categoryId) is { } category ? Left(category).Value : -1;

    /// <summary>-1 for an unknown kind.</summary>
    public static int GetMaxLives(string categoryId) => Find(categoryId)?.MaxLives ?? -1;

    public static bool IsHalfLives(string categoryId) =>
        Find(categoryId) is { } category && category.HalfLivesEnabled;

    /// <summary>Hearts that stand for so many lives.</summary>
    public static int NormalizeLivesCount(string categoryId, int value) =>
        IsHalfLives(categoryId) ? (int)MathF.Ceiling(value * 0.5f) : value;

    public static void ResetLives(string categoryId) =>
        SetLives(categoryId, GetMaxLives(categoryId));

    public static void SetLives(string categoryId, int value)
    {
        if (!IsLifeCategoryActive(categoryId) || Find(categoryId) is not { } category)
            return;
        var most = category.CapMaxLives ? category.MaxLives : int.MaxValue;
        Left(category).Value = value = Math.Clamp(value, 0, most);
        // One that was switched on from outside has nobody who shows it yet.
        (Game.GetEntityWithLivesLeft(categoryId) ?? Game.CreateEntity()).ReplaceLivesLeft(
            categoryId,
            value
        );
    }

    internal static void Apply(LifeOperationRequestComponent request)
    {
        var id = request.LifeCategoryId;
        if (!IsLifeCategoryActive(id))
            return;
        if (
            request.OperationType == LifeOperation.Subtract
            && Configs.Lives.TriggerHapticsOnLifeLose
        )
            TapticFeedbackService.Instance.Notification(NotificationFeedback.Warning);
        SetLives(
            id,
            request.OperationType switch
            {
                LifeOperation.Add => GetLives(id) + request.Amount,
                LifeOperation.AddFullHearts => GetLives(id)
                    + request.Amount * (IsHalfLives(id) ? 2 : 1),
                LifeOperation.Subtract => GetLives(id) - request.Amount,
                _ => request.Amount,
            }
        );
    }

    static ScriptableLifeCategoryData? Find(string categoryId) =>
        Game.hasLifeCategoryDictionary
            ? Game.lifeCategoryDictionary.Value.GetValueOrDefault(categoryId)
            : null;

    static Saved<int> Left(ScriptableLifeCategoryData category) =>
        new(category.CategoryId.ToUpperInvariant() + "_LEFT_LIVES", category.MaxLives);
}
