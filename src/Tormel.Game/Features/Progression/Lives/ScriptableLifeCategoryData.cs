using Tormel.Game.Base.Tuning;

namespace Tormel.Game.Features.Progression.Lives;

/// <summary>Tells how one kind of lives works.</summary>
public sealed record ScriptableLifeCategoryData
{
    public string CategoryId { get; init; } = "";
    public required RcValueReference<bool> Enabled { get; init; }

    /// <summary>Lives count only from <see cref="ActivationLevel"/> on.</summary>
    public bool HasActivationLevel { get; init; }

    /// <summary>A level of the main track, counted from 1.</summary>
    public required RcValueReference<int> ActivationLevel { get; init; }

    /// <summary>There are never more than <see cref="MaxLives"/>.</summary>
    public bool CapMaxLives { get; init; }
    public required RcValueReference<int> MaxLives { get; init; }

    /// <summary>One heart stands for two lives.</summary>
    public required RcValueReference<bool> HalfLivesEnabled { get; init; }
}
