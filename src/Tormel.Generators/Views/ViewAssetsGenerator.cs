/*
 * Builds the lookup table of `ViewAssets` at compile time, from each class that carries the view
 * attribute. `Initialize` wires the pipeline: `Names` flattens a marked class into one string, the
 * strings are collected, and `Generate` turns them into source. The class comes first in that
 * string and its names follow, an order that `Generate` relies on when it splits the text again.
 */
using System.Collections.Immutable;
using System.Text;
using Microsoft.CodeAnalysis;

namespace Tormel.Generators.Views;

/// <summary>Lists every view by the names in its `[ViewAsset]`, so that it can be asked for by name.</summary>
[Generator]
public sealed class ViewAssetsGenerator : IIncrementalGenerator
{
    static readonly DiagnosticDescriptor TwoViews = new(
        "VIEW001",
        "Two views have one name",
        "'{0}' names {1} and {2}",
        "Views",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true
    );

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // Joined into one string because strings compare by value, so the pipeline can tell that
        // nothing changed; an array would compare by reference. A line break can't occur in a
        // class name, so it parts the pieces.
        var views = context
            .SyntaxProvider.ForAttributeWithMetadataName(
                "Tormel.Game.Base.Ui.Views.ViewAssetAttribute",
                static (_, _) => true,
                static (found, _) => string.Join("\n", Names(found))
            )
            .Collect();
        context.RegisterSourceOutput(views, static (output, found) => Generate(output, found));
    }

    /// <summary>The class, then the names it goes by.</summary>
    static IEnumerable<string> Names(GeneratorAttributeSyntaxContext found)
    {
        yield return found.TargetSymbol.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);
        foreach (var attribute in found.Attributes)
            if (attribute.ConstructorArguments.FirstOrDefault().Value is string name)
                yield return name;
    }

    static void Generate(SourceProductionContext output, ImmutableArray<string> found)
    {
        if (found.IsEmpty)
            return;
        // Ordinal sorting makes the generated text independent of the order in which the views
        // were found.
        var owners = new SortedDictionary<string, string>(StringComparer.Ordinal);
        // "global::A.B\nmain\nstart" gives the owner global::A.B for both main and start. When a
        // name comes again, the first owner keeps it and the error names both.
        foreach (var view in found.Select(text => text.Split('\n')))
        foreach (var name in view.Skip(1))
            if (owners.TryGetValue(name, out var other))
                output.ReportDiagnostic(
                    Diagnostic.Create(TwoViews, Location.None, name, other, view[0])
                );
            else
                owners.Add(name, view[0]);
        var rows = new StringBuilder();
        foreach (var entry in owners)
            rows.AppendLine($"        [\"{entry.Key}\"] = static () => new {entry.Value}(),");
        // Each row ends with its own line break, so the closing brace follows `rows` on the same
        // line here.
        output.AddSource(
            "ViewAssets.g.cs",
            $$"""
            namespace Tormel.Game.Base.Ui.Views;

            partial class ViewAssets
            {
                static readonly global::System.Collections.Generic.Dictionary<
                    string,
                    global::System.Func<StageView>
                > views = new()
                {
            {{rows}}    };
            }

            """
        );
    }
}
