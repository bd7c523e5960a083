/*
 * Compares names for the sorted tables, after swapping certain beginnings for the text that the
 * assembly's SortsAs attributes give. Only the sort key changes, not the name that gets listed.
 */
using Microsoft.CodeAnalysis;
using Tormel.Generators.Text;

namespace Tormel.Generators.Components;

/// <summary>By name, ignoring case, but some words stand where the assembly says.</summary>
sealed record TableOrder(EquatableArray<(string Word, string Place)> Words) : IComparer<string>
{
    public static TableOrder Of(IAssemblySymbol assembly) =>
        new(
            new EquatableArray<(string, string)>(
                from attribute in assembly.GetAttributes()
                where attribute.AttributeClass?.Name == "SortsAsAttribute"
                let arguments = attribute.ConstructorArguments
                where arguments.Length == 2
                select ((string)arguments[0].Value!, (string)arguments[1].Value!)
            )
        );

    public int Compare(string x, string y) =>
        StringComparer.OrdinalIgnoreCase.Compare(Placed(x), Placed(y));

    /// <summary>
    /// The first word that fits wins, so the order of the attributes matters. With the word 'Game'
    /// and the place 'Z', 'GameBoard' is compared as 'ZBoard' and comes after 'Shop'. Words are
    /// matched by case, although the comparison ignores it.
    /// </summary>
    string Placed(string name)
    {
        foreach (var (word, place) in Words)
            if (name.StartsWith(word, StringComparison.Ordinal))
                return place + name.Substring(word.Length);
        return name;
    }
}
