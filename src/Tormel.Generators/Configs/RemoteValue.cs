using Microsoft.CodeAnalysis;

namespace Tormel.Generators.Configs;

/// <summary>A value that can be replaced from outside, with the key it is found under.</summary>
sealed class RemoteValue(IPropertySymbol property, string key)
{
    const string Mark = "Tormel.Game.RemoteAttribute";

    public static RemoteValue? Read(IPropertySymbol property, string prefix)
    {
        var mark = property
            .GetAttributes()
            .FirstOrDefault(a => a.AttributeClass?.ToDisplayString() == Mark);
        if (mark == null)
            return null;
        var ownKey = mark.ConstructorArguments.FirstOrDefault().Value as string;
        var ownPrefix = mark.NamedArguments.FirstOrDefault(a => a.Key == "Prefix").Value.Value;
        return new(property, ownKey ?? $"{ownPrefix ?? prefix}_{property.Name}");
    }

    public string Call(List<ConfigProblem> problems)
    {
        var getter = property.Type.SpecialType switch
        {
            SpecialType.System_Int32 => "GetInt",
            SpecialType.System_Single => "GetFloat",
            SpecialType.System_Boolean => "GetBool",
            SpecialType.System_String => "Get",
            _ => null,
        };
        if (getter == null)
            problems.Add(
                new(
                    property,
                    $"{property.Name} can't be remote: only int, float, bool and string can"
                )
            );
        return $"remote.{getter ?? "Get"}(\"{key}\", {property.Name})";
    }
}
