using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Tormel.Generators.Configs;

/// <summary>
/// Writes the class of each tuning record from its interface, with the code that reads its file and its remote
/// values, its entry in `Configs`, and the catalogue's list of all records.
/// </summary>
[Generator]
public sealed class ConfigsGenerator : IIncrementalGenerator
{
    const string Mark = "Tormel.Game.ConfigAttribute";

    static readonly DiagnosticDescriptor CannotBeRead = new(
        "CONFIG001",
        "Tuning value can't be read",
        "{0}",
        "Configs",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true
    );

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var records = context
            .SyntaxProvider.ForAttributeWithMetadataName(
                Mark,
                static (node, _) => node is InterfaceDeclarationSyntax,
                static (found, _) =>
                    // Without its module the compiler refuses the attribute.
                    found.Attributes[0].ConstructorArguments.Length == 0
                        ? null
                        : ConfigRecord.Read(
                            (INamedTypeSymbol)found.TargetSymbol,
                            found.Attributes[0]
                        )
            )
            .Where(static record => record != null)
            .Select(static (record, _) => record!)
            .Collect()
            .SelectMany(static (all, _) => ConfigRecord.OnePerModule(all));
        context.RegisterSourceOutput(records, static (output, record) => Write(output, record));
        context.RegisterSourceOutput(
            records
                .Where(static record => record.Source.Length > 0)
                .Select(static (record, _) => record.Names)
                .Collect(),
            static (output, names) => WriteCatalog(output, names)
        );
    }

    static void Write(SourceProductionContext output, ConfigRecord record)
    {
        foreach (var problem in record.Problems)
            output.ReportDiagnostic(
                Diagnostic.Create(CannotBeRead, problem.Place, problem.Message)
            );
        if (record.Source.Length > 0)
            output.AddSource($"{record.Names.Module}.g.cs", record.Source);
    }

    static void WriteCatalog(SourceProductionContext output, ImmutableArray<ConfigNames> names)
    {
        if (names.IsEmpty)
            return;
        var sorted = names.OrderBy(name => name.Module, StringComparer.Ordinal).ToArray();
        var references = sorted.Select(name =>
            $"        new(\"{name.Module}\", \"{name.Interface}\", \"{name.Class}\"),"
        );
        var creations = sorted.Select(name =>
            $"            \"{name.Module}\" => new global::{name.Class}(values),"
        );
        output.AddSource(
            "ConfigCatalog.g.cs",
            $$"""
            namespace Tormel.Game.Base.Tuning;

            partial class ConfigCatalog
            {
                public static readonly ConfigReference[] References =
                [
            {{string.Join("\n", references)}}
                ];

                static SearchableDataAsset Create(string module, TuningObject values) =>
                    module switch
                    {
            {{string.Join("\n", creations)}}
                        _ => throw new System.ArgumentException(module),
                    };
            }

            """
        );
    }
}
