namespace Tormel.Scenes;

/// <summary>The movements that `./shots` and the gallery show, found by <see cref="ShownAttribute"/>.</summary>
public static class AllMoments
{
    public static IReadOnlyList<Moment> List { get; } = [.. ShownAttribute.All<Moment>()];
}
