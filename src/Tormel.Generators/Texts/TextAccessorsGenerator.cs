using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Tormel.Generators.Texts;

/// <summary>
/// Turns each text of `content/texts/base.txt` into a member of `Localization`: a property with a constant for its key, or
/// a method when the text is filled with something.
/// </summary>
[Generator]
public sealed class TextAccessorsGenerator : IIncrementalGenerator
{
    static readonly DiagnosticDescriptor BadKey = new(
        "TEXT001",
        "Text key can't be used",
        "'{0}' can't become an accessor: its name is taken, or holds more than letters, digits and dots",
        "Texts",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true
    );

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var tables = context.AdditionalTextsProvider.Where(static file =>
            file.Path.Replace('\\', '/').EndsWith("texts/base.txt", StringComparison.Ordinal)
        );
        context.RegisterSourceOutput(tables, static (output, file) => Generate(output, file));
    }

    static void Generate(SourceProductionContext output, AdditionalText file)
    {
        if (file.GetText(output.CancellationToken) is not { } text)
            return;
        var accessors = new HashSet<string>(StringComparer.Ordinal);
        var members = new StringBuilder();
        var begun = "";
        foreach (var line in text.Lines)
        {
            var row = line.ToString().TrimStart(' ');
            if (row.Length == 0 || row[0] == '#')
                continue;
            begun += row;
            // It goes on in the next line.
            if (begun.EndsWith("\\", StringComparison.Ordinal))
            {
                begun = begun.Substring(0, begun.Length - 1);
                continue;
            }
            var key = TextKey.Read(begun);
            begun = "";
            if (key.IsUsable && accessors.Add(key.Accessor))
                Write(members, key);
            else
                output.ReportDiagnostic(
                    Diagnostic.Create(BadKey, Place(file, text, line), key.Key)
                );
        }
        output.AddSource(
            "Localization.g.cs",
            $$"""
            namespace Tormel.Game.Base.Texts;

            partial class Localization
            {
            {{members}}}

            """
        );
    }

    static void Write(StringBuilder members, TextKey key)
    {
        if (key.Parameters.Length == 0)
        {
            members.AppendLine($"    public const string Key{key.Accessor} = \"{key.Key}\";");
            members.AppendLine($"    public string {key.Accessor} => this[Key{key.Accessor}];");
            return;
        }
        var parameters = string.Join(", ", key.Parameters.Select(name => $"string @{name}"));
        var values = string.Join(", ", key.Parameters.Select(name => $"(\"{name}\", @{name})"));
        members.AppendLine($"    public string {key.Accessor}({parameters}) =>");
        members.AppendLine($"        Fill(\"{key.Key}\", {values});");
    }

    static Location Place(AdditionalText file, SourceText text, TextLine line) =>
        Location.Create(file.Path, line.Span, text.Lines.GetLinePositionSpan(line.Span));
}
