using Tormel.Game.Base.Developer;

namespace Tormel.Game.Main.Developer.ToolPanel;

/// <summary>All developer tools of the game. A class that is marked as such is found by itself.</summary>
public static class DebugOptions
{
    /// <summary>They outlive the panel: a bot that was started can be stopped when it is opened again.</summary>
    static readonly Dictionary<Type, ICorvaneDebugOption> made = [];

    static DebugOptions() => Statics.OnReset(made.Clear);

    /// <summary>The tools by category.</summary>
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
            if (!made.TryGetValue(type, out var tools))
                made[type] = tools = (ICorvaneDebugOption)Activator.CreateInstance(type)!;
            return DebugOption.Of(tools);
        }
        catch (Exception error)
            when (error is System.Reflection.TargetInvocationException or MissingMethodException)
        {
            Log.Error($"{type.Name}: {(error.InnerException ?? error)}");
            return [];
        }
    }
}
