/*
 * Silences the compiler's warning CS8618, about non-nullable members without a value, inside
 * classes that look like components. For each reported warning it finds the syntax node and the
 * class around it, and lets ComponentReader judge that class by its syntax.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Tormel.Generators.Components;

/// <summary>Fields of components are always written before anybody reads them, so they need no first value.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class UnsetFieldSuppressor : DiagnosticSuppressor
{
    static readonly SuppressionDescriptor Rule = new(
        "TORMEL900",
        "CS8618",
        "The accessors set every field"
    );

    public override ImmutableArray<SuppressionDescriptor> SupportedSuppressions => [Rule];

    public override void ReportSuppressions(SuppressionAnalysisContext context)
    {
        foreach (var diagnostic in context.ReportedDiagnostics)
        {
            var node = diagnostic
                .Location.SourceTree?.GetRoot()
                .FindNode(diagnostic.Location.SourceSpan);
            // The warning can stand at a field or at a constructor, so the search goes upwards.
            // The nearest class counts: a helper class nested in a component is judged by itself.
            if (node?.FirstAncestorOrSelf<ClassDeclarationSyntax>() is not { } type)
                continue;
            if (ComponentReader.LooksLikeComponent(type, context.CancellationToken))
                context.ReportSuppression(Suppression.Create(Rule, diagnostic));
        }
    }
}
