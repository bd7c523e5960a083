using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Tormel.Generators.Texts;

/// <summary>
/// Turns each row of `content/texts/keys.tsv` into a member of `Localization`: a property with a constant for its
/// key, or a method when the text is filled with something.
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
            file.Path.Replace('\\', '/').EndsWith("texts/keys.tsv", StringComparison.Ordinal)
        );
        context.RegisterSourceOutput(tables, static (output, file) => Generate(output, file));
    }

    static void Generate(SourceProductionContext output, AdditionalText file)
    {
        if (file.GetText(output.CancellationToken) is not { } text)
            return;
        var accessors = new HashSet<string>(StringComparer.Ordinal);
        var members = new StringBuilder();
        foreach (var line in text.Lines.Skip(1))
        {
            var row = line.ToString();
            if (row.Length == 0)
                continue;
            var key = TextKey.Read(row);
            if (key.IsUsable && accessors.Add(key.Accessor))
                Write(members, key);
            else
                output.ReportDiagnostic(Diagnostic.Create(BadKey, Place(file, text, line), row));
        }
        output.AddSource(
            "Localization.g.cs",
            $$"""
            namespace Tormel.Game.Services.Texts;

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
