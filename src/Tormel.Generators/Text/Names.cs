using Microsoft.CodeAnalysis.CSharp;

namespace Tormel.Generators.Text;

static class Names
{
    public static string LowerFirst(string name) =>
        char.ToLowerInvariant(name[0]) + name.Substring(1);

    public static string UpperFirst(string name) =>
        char.ToUpperInvariant(name[0]) + name.Substring(1);

    /// <summary>As the name of a parameter.</summary>
    public static string Escaped(string name) =>
        SyntaxFacts.GetKeywordKind(name) == SyntaxKind.None ? name : "@" + name;

    public static string WithoutEnd(string name, string end) =>
        name.Length > end.Length && name.EndsWith(end, System.StringComparison.Ordinal)
            ? name.Substring(0, name.Length - end.Length)
            : name;
}
