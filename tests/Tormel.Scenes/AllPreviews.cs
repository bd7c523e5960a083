namespace Tormel.Scenes;

/// <summary>Everything that `./shots` and the gallery show, found by <see cref="ShownAttribute"/>.</summary>
public static class AllPreviews
{
    public static IEnumerable<Preview> List => ShownAttribute.All<Preview>();
}
