namespace Tormel.Game.Builder.Boosts;

/// <summary>Helpers that are offered in turn.</summary>
[Config("BrisquellGenericBoosters")]
public interface IBrisquellGenericBoostersConfig
{
    IReadOnlyList<GenericBoosterData> Boosters { get; }

    /// <summary>Seconds until the button shows the next one.</summary>
    int ButtonVisibilitySeconds { get; }
}
