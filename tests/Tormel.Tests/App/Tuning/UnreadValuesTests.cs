using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Tormel.Game;
using Tormel.Game.Base.Tuning;
using Tormel.Social;
using Xunit;

namespace Tormel.Tests.App.Tuning;

/// <summary>Nobody should change a value and wonder why the game stays as it was.</summary>
public sealed class UnreadValuesTests
{
    const string Mark = "Without effect";

    static readonly Assembly game = typeof(Configs).Assembly;

    readonly HashSet<MethodBase> called = CalledCode.Find(
        [game, typeof(SocialRequests).Assembly],
        IsOwn
    );

    [Fact]
    public void Values_that_nobody_reads_are_said_to_be_without_effect_and_no_others()
    {
        var comments = new Comments();
        var (silent, wrong, met) = (new List<string>(), new List<string>(), new HashSet<Type>());
        var types = new Queue<Type>(
            game.GetTypes()
                .Where(static type => type.IsDefined(typeof(Tormel.Game.ConfigAttribute)))
        );
        while (types.TryDequeue(out var type))
        {
            if (!met.Add(type))
                continue;
            foreach (var value in ValuesOf(type))
            {
                var isRead = IsRead(value);
                if (isRead == comments.SayWithoutEffect(type, value))
                    (isRead ? wrong : silent).Add($"{type.Name}.{value.Name}");
                // What an unread value is made of needs no words.
                foreach (var part in isRead ? PartsOf(value.PropertyType) : [])
                    types.Enqueue(part);
            }
            foreach (var more in type.IsInterface ? type.GetInterfaces() : [])
                types.Enqueue(more);
        }
        Assert.True(met.Count > 100, "hardly a record was found");
        Assert.True(
            silent.Count == 0,
            $"Nobody reads these. Write \"{Mark}: ...\" above them, or read them:\n{Lines(silent)}"
        );
        Assert.True(
            wrong.Count == 0,
            $"These are read, but \"{Mark}\" stands above them:\n{Lines(wrong)}"
        );
    }

    static string Lines(List<string> names) => string.Join('\n', names.Order());

    /// <summary>Loading a record or printing it is no use of its values.</summary>
    static bool IsOwn(MethodBase caller, MethodBase called) =>
        caller.DeclaringType!.IsSubclassOf(typeof(SearchableDataAsset))
        || (
            caller.DeclaringType == called.DeclaringType
            && caller.IsDefined(typeof(CompilerGeneratedAttribute))
        );

    /// <summary>Those that a file gives, not what is worked out from them.</summary>
    static IEnumerable<PropertyInfo> ValuesOf(Type type) =>
        type.GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Where(static value => value.GetMethod is { IsAbstract: true } || value.CanWrite);

    static IEnumerable<Type> PartsOf(Type type) =>
        type.IsArray ? PartsOf(type.GetElementType()!)
        : type.IsGenericType ? type.GetGenericArguments().SelectMany(PartsOf)
        : type.Assembly == game && type.Namespace != null && !type.IsEnum ? [type]
        : [];

    /// <summary>By its own name, through an interface, or with all others of its record.</summary>
    bool IsRead(PropertyInfo value)
    {
        var type = value.DeclaringType!;
        return called.Contains(value.GetMethod!)
            || type.GetInterfaces()
                .Any(one =>
                    one.GetProperty(value.Name)?.GetMethod is { } same && called.Contains(same)
                )
            || (
                type.GetMethod("Deconstruct") is { } parts
                && called.Contains(parts)
                && parts.GetParameters().Any(one => one.Name == value.Name)
            );
    }

    /// <summary>What stands above the values in the game's code.</summary>
    sealed class Comments
    {
        readonly string[] files =
        [
            .. SourceWords
                .GameFiles.Select(File.ReadAllText)
                .Where(static text => text.Contains(Mark, StringComparison.Ordinal)),
        ];

        /// <summary>
        /// A comment speaks for all values down to the next empty line, and the one above a record for all that is in it.
        /// </summary>
        public bool SayWithoutEffect(Type type, PropertyInfo value) =>
            files.Any(text =>
            {
                var record = Regex.Match(text, $@"(interface|record|struct|class) {type.Name}\b");
                if (!record.Success)
                    return false;
                var above = text[..record.Index].Split("\n\n")[^1];
                return above.Contains($"<summary>{Mark}", StringComparison.Ordinal)
                    || above.Contains(
                        $"<param name=\"{value.Name}\">{Mark}",
                        StringComparison.Ordinal
                    )
                    || text[record.Index..]
                        .Split("\n\n")
                        .Any(lines =>
                            lines.Contains($"<summary>{Mark}", StringComparison.Ordinal)
                            && lines.Contains($" {value.Name} {{", StringComparison.Ordinal)
                        );
            });
    }
}
