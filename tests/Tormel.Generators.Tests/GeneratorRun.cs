/*
 * Runs EntityGenerator over sources given as text. Each Write puts one file into the compilation,
 * runs the driver and keeps the outcome: Result is the compilation with the generated code, Output
 * the report of the same run.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Tormel.Entities;
using Tormel.Generators.Components;

namespace Tormel.Generators.Tests;

/// <summary>A small project in memory that the generator runs on.</summary>
sealed class GeneratorRun
{
    /// <summary>
    /// Takes the running platform's own assemblies, but only those named System.*, and adds the one
    /// that holds Entity.
    /// </summary>
    static readonly MetadataReference[] References =
    [
        .. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!)
            .Split(Path.PathSeparator)
            .Where(file => Path.GetFileName(file).StartsWith("System.", StringComparison.Ordinal))
            .Append(typeof(Entity).Assembly.Location)
            .Select(file => MetadataReference.CreateFromFile(file)),
    ];

    /// <summary>
    /// Without step tracking, Output would have no steps to tell new results from cached ones.
    /// </summary>
    GeneratorDriver driver = CSharpGeneratorDriver.Create(
        [new EntityGenerator().AsSourceGenerator()],
        driverOptions: new GeneratorDriverOptions(default, trackIncrementalGeneratorSteps: true)
    );

    CSharpCompilation project = CSharpCompilation.Create(
        "Game",
        references: References,
        options: new CSharpCompilationOptions(
            OutputKind.DynamicallyLinkedLibrary,
            nullableContextOptions: NullableContextOptions.Enable
        )
    );

    /// <summary>
    /// Null until the first Write.
    /// </summary>
    public Compilation Result { get; private set; } = null!;

    public GeneratorRunResult Output => driver.GetRunResult().Results.Single();

    /// <summary>Writes a file, new or not, and lets the generator run.</summary>
    public void Write(string file, string text)
    {
        var tree = CSharpSyntaxTree.ParseText(text, path: file);
        var old = project.SyntaxTrees.FirstOrDefault(other => other.FilePath == file);
        project = old is null ? project.AddSyntaxTrees(tree) : project.ReplaceSyntaxTree(old, tree);
        // The driver must be replaced too, since the returned one holds the cache that the next
        // run compares with.
        driver = driver.RunGeneratorsAndUpdateCompilation(project, out var result, out _);
        Result = result;
    }
}
