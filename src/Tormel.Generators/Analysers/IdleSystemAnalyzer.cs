/*
 * Compares the system classes of a compilation with what is created in it, and reports an error
 * for each concrete one that can't run. Begin sets up collections for one compilation; the symbol
 * action fills in the systems and the base classes, the operation action the created types. Only
 * the end action reports, since a creation may be seen after the class or before it.
 */
using System.Collections.Concurrent;
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Tormel.Generators.Analysers;

/// <summary>Finds systems that never run: nothing else would tell, the game just does without them.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class IdleSystemAnalyzer : DiagnosticAnalyzer
{
    const string Space = "Tormel.Entities.";

    static readonly DiagnosticDescriptor NeverCreated = Rule(
        "SYSTEM001",
        "System is never created",
        "'{0}' never runs, since nobody creates it: write 'Add(new {0}(...));' in the constructor of its feature"
    );

    static readonly DiagnosticDescriptor WithoutMoment = Rule(
        "SYSTEM002",
        "System has no moment to run at",
        "'{0}' never runs, since it doesn't say when: implement IExecuteSystem for every frame, or IInitializeSystem, ICleanupSystem or ITearDownSystem"
    );

    /// <summary>
    /// The CompilationEnd tag tells the compiler's tooling that these rules are reported from an
    /// end action.
    /// </summary>
    static DiagnosticDescriptor Rule(string id, string title, string message) =>
        new(
            id,
            title,
            message,
            "Systems",
            DiagnosticSeverity.Error,
            isEnabledByDefault: true,
            customTags: WellKnownDiagnosticTags.CompilationEnd
        );

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics =>
        [NeverCreated, WithoutMoment];

    public override void Initialize(AnalysisContext context)
    {
        // Generated code is not analysed, so a system created only there counts as not created.
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(Begin);
    }

    static void Begin(CompilationStartAnalysisContext context)
    {
        // A project that doesn't know ISystem has no systems, so nothing is registered.
        if (context.Compilation.GetTypeByMetadataName(Space + "ISystem") is not { } system)
            return;
        // An interface that isn't found puts null into the set, which matches no interface of a
        // type.
        var moments = new[] { "Initialize", "Execute", "Cleanup", "TearDown" }
            .Select(moment => context.Compilation.GetTypeByMetadataName($"{Space}I{moment}System"))
            .ToImmutableHashSet<ISymbol?>(SymbolEqualityComparer.Default);
        // Actions may run at the same time, so both collections must be concurrent.
        var systems = new ConcurrentBag<INamedTypeSymbol>();
        var used = new ConcurrentDictionary<ISymbol, bool>(SymbolEqualityComparer.Default);

        context.RegisterSymbolAction(
            found =>
            {
                var type = (INamedTypeSymbol)found.Symbol;
                if (type.TypeKind != TypeKind.Class || !type.AllInterfaces.Contains(system))
                    return;
                // A base class runs as part of its heirs: with B : A, A needs no creation of its
                // own. The original definition is taken so that a base Foo<int> counts for Foo<T>.
                used[type.BaseType!.OriginalDefinition] = true;
                if (!type.IsAbstract)
                    systems.Add(type);
            },
            SymbolKind.NamedType
        );
        context.RegisterOperationAction(
            found =>
            {
                // Here too new Foo<int>() has to count for Foo<T>, the form in which the class was
                // collected.
                if (((IObjectCreationOperation)found.Operation).Type is { } type)
                    used[type.OriginalDefinition] = true;
            },
            OperationKind.ObjectCreation
        );
        context.RegisterCompilationEndAction(end =>
        {
            // The missing moment is checked first, so a system that lacks both gets one report,
            // not two.
            foreach (var type in systems)
                if (!type.AllInterfaces.Any(moments.Contains))
                    Report(end, WithoutMoment, type);
                else if (!used.ContainsKey(type))
                    Report(end, NeverCreated, type);
        });
    }

    static void Report(
        CompilationAnalysisContext context,
        DiagnosticDescriptor rule,
        INamedTypeSymbol type
    ) => context.ReportDiagnostic(Diagnostic.Create(rule, type.Locations[0], type.Name));
}
