/*
 * Looks at each plain assignment in hand-written code and reports those that set isLevelComplete
 * or isLevelFailed outside a class named LevelService. It needs no state, since one assignment is
 * enough to decide.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Tormel.Generators.Analysers;

/// <summary>
/// Finds whoever ends a level by himself: some features would hear of it a step late, and a tool may still be clearing it.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LevelEndAnalyzer : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor SetElsewhere = new(
        "LEVEL001",
        "Only LevelService ends a level",
        "'{0}' isn't set here: call LevelService.Win(), LevelService.LoseIf(...) or LevelService.GoOn()",
        "Levels",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true
    );

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [SetElsewhere];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterOperationAction(Check, OperationKind.SimpleAssignment);
    }

    static void Check(OperationAnalysisContext found)
    {
        // Goes by names alone: the type that declares the property doesn't matter, nor does the
        // value, so setting false is reported too. The class around the assignment is the
        // innermost one, so a type nested in LevelService is not exempt.
        if (
            ((ISimpleAssignmentOperation)found.Operation).Target
                is IPropertyReferenceOperation
                {
                    Property.Name: "isLevelComplete" or "isLevelFailed"
                } target
            && found.ContainingSymbol.ContainingType.Name != "LevelService"
        )
            found.ReportDiagnostic(
                Diagnostic.Create(SetElsewhere, target.Syntax.GetLocation(), target.Property.Name)
            );
    }
}
