namespace Tormel.Game.Services.Developer.ToolPanel;

/// <summary>All developer tools of the game. A class that is marked as such is found by itself.</summary>
public static class DebugOptions
{
    /// <summary>Makes the tools anew, category by category.</summary>
    public static IReadOnlyList<IGrouping<string, DebugOption>> Find() =>
        [
            .. typeof(ICorvaneDebugOption)
                .Assembly.GetTypes()
                .Where(static type =>
                    type is { IsClass: true, IsAbstract: false }
                    && type.IsAssignableTo(typeof(ICorvaneDebugOption))
                )
                .OrderBy(static type => type.Name, StringComparer.Ordinal)
                .SelectMany(Make)
                .GroupBy(static option => option.Category)
                .OrderBy(static group => group.Key, StringComparer.Ordinal),
        ];

    /// <summary>A group that can't be made now, for example without a game, is left out.</summary>
    static IEnumerable<DebugOption> Make(Type type)
    {
        try
        {
            return DebugOption.Of((ICorvaneDebugOption)Activator.CreateInstance(type)!);
        }
        catch (Exception error)
            when (error is System.Reflection.TargetInvocationException or MissingMethodException)
        {
            Log.Error($"{type.Name}: {(error.InnerException ?? error)}");
            return [];
        }
    }
}
