using System.Reflection;

namespace Tormel.Scenes;

/// <summary>
/// Marks a list of previews or moments, wherever it stands in this project: `./shots`, the gallery and the tests find it.
/// <code>[Shown] public static IEnumerable&lt;Preview&gt; List => [new("popups/race", host => ...)];</code>
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
sealed class ShownAttribute : Attribute
{
    /// <summary>Everything of a kind, in the order of the classes' names.</summary>
    public static IEnumerable<T> All<T>() =>
        typeof(ShownAttribute)
            .Assembly.GetTypes()
            .OrderBy(static type => type.Name, StringComparer.Ordinal)
            .SelectMany(static type =>
                type.GetProperties(
                    BindingFlags.Static
                        | BindingFlags.Public
                        | BindingFlags.NonPublic
                        | BindingFlags.DeclaredOnly
                )
            )
            .Where(static property => property.GetCustomAttribute<ShownAttribute>() != null)
            .Select(static property => property.GetValue(null))
            .OfType<IEnumerable<T>>()
            .SelectMany(static list => list);
}
