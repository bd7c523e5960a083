using System.ComponentModel;
using System.ComponentModel.DataAnnotations;
using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;
using Tormel.Game.Base.Developer;

namespace Tormel.Game.Main.Developer.ToolPanel;

/// <summary>One line of the developer panel: something to do, or a value to look at and to change.</summary>
public sealed partial class DebugOption
{
    readonly object target;
    readonly MethodInfo? action;
    readonly PropertyInfo? value;

    public string Category { get; }
    public string Name { get; }

    /// <summary>Least and greatest value; nothing for a value without limits.</summary>
    public (double Min, double Max)? Range { get; }

    DebugOption(object target, MemberInfo member)
    {
        this.target = target;
        action = member as MethodInfo;
        value = member as PropertyInfo;
        Name = member.GetCustomAttribute<DisplayNameAttribute>()?.DisplayName
            ?? Spaced(member.Name);
        Category = member.GetCustomAttribute<CategoryAttribute>()?.Category
            ?? target.GetType().GetCustomAttribute<CategoryAttribute>()?.Category
            ?? Spaced(target.GetType().Name.Replace("Cheats", ""));
        if (member.GetCustomAttribute<RangeAttribute>() is { } range)
            Range = (
                Convert.ToDouble(range.Minimum, CultureInfo.InvariantCulture),
                Convert.ToDouble(range.Maximum, CultureInfo.InvariantCulture)
            );
    }

    public bool IsAction => action != null;
    public Type ValueType => value!.PropertyType;
    public bool CanWrite => value is { SetMethod.IsPublic: true };

    /// <summary>The value as a developer reads and writes it.</summary>
    public string Text =>
        Convert.ToString(value!.GetValue(target), CultureInfo.InvariantCulture) ?? "";

    /// <summary>The methods without parameters and the properties of a group, in the order in which it names them.</summary>
    public static IEnumerable<DebugOption> Of(ICorvaneDebugOption group) =>
        group
            .GetType()
            .GetMembers(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Where(IsOption)
            .OrderBy(static member => member is MethodInfo)
            .ThenBy(static member => member.MetadataToken)
            .Select(member => new DebugOption(group, member));

    /// <summary>What goes wrong is told in the log.</summary>
    public void Run() => Try(() => action!.Invoke(target, null));

    /// <summary>False when the text is no such value, or the game doesn't take it.</summary>
    public bool Set(string text) => Try(() => value!.SetValue(target, Read(text.Trim())));

    object Read(string text)
    {
        if (ValueType.IsEnum)
            return Enum.Parse(ValueType, text, ignoreCase: true);
        var read = Convert.ChangeType(text, ValueType, CultureInfo.InvariantCulture);
        return Range is var (min, max)
            ? Convert.ChangeType(
                Math.Clamp(Convert.ToDouble(read, CultureInfo.InvariantCulture), min, max),
                ValueType,
                CultureInfo.InvariantCulture
            )
            : read;
    }

    static bool IsOption(MemberInfo member) =>
        member is MethodInfo { IsSpecialName: false, ReturnType.FullName: "System.Void" } method
            && method.GetParameters().Length == 0
            && method.GetBaseDefinition() == method
        || member is PropertyInfo { GetMethod.IsPublic: true };

    bool Try(Action attempt)
    {
        try
        {
            attempt();
            return true;
        }
        catch (Exception error)
            when (error
                    is TargetInvocationException
                        or FormatException
                        or OverflowException
                        or ArgumentException
                        or InvalidCastException
            )
        {
            Log.Error($"{Name}: {(error.InnerException ?? error)}");
            return false;
        }
    }

    /// <summary>"Add100Currency" reads "Add 100 Currency".</summary>
    static string Spaced(string name) => WordStart().Replace(name, " ");

    [GeneratedRegex("(?<=[a-z])(?=[A-Z0-9])|(?<=[0-9])(?=[A-Z])|(?<=[A-Z])(?=[A-Z][a-z])")]
    private static partial Regex WordStart();
}
