using Microsoft.CodeAnalysis;
using Xunit;

namespace Tormel.Generators.Tests;

/// <summary>
/// Each folder of `Cases` is one: components in `Input.txt`, and beside it what they give. `Errors.txt` lists the
/// mistakes that are told, any other file is named after a generated one.
/// </summary>
public sealed class CaseTests
{
    static string Folder => Path.Combine(AppContext.BaseDirectory, "Cases");

    public static TheoryData<string> Cases =>
        [
            .. Directory
                .EnumerateDirectories(Folder)
                .Select(folder => Path.GetFileName(folder))
                .Order(),
        ];

    [Theory]
    [MemberData(nameof(Cases))]
    public void Components_give_what_the_case_says(string name)
    {
        var run = new GeneratorRun();
        run.Write("Input.cs", File.ReadAllText(Path.Combine(Folder, name, "Input.txt")));
        var expected = Directory
            .EnumerateFiles(Path.Combine(Folder, name))
            .ToDictionary(file => Path.GetFileNameWithoutExtension(file), File.ReadAllText);
        var written = run.Output.GeneratedSources.ToDictionary(
            source => source.HintName,
            source => source.SourceText.ToString()
        );

        Assert.Equal(
            expected.GetValueOrDefault("Errors", ""),
            ErrorsOf(run, expected.ContainsKey("Errors"))
        );
        foreach (var file in expected.Keys.Except(["Input", "Errors"]))
            Assert.Equal(expected[file], written.GetValueOrDefault(file));
    }

    /// <summary>What the generator says or, where it says nothing, what the compiler says of its code.</summary>
    static string ErrorsOf(GeneratorRun run, bool told)
    {
        var errors = told ? run.Output.Diagnostics : run.Result.GetDiagnostics();
        return string.Concat(
            errors
                .Where(error => error.Severity == DiagnosticSeverity.Error)
                .OrderBy(error => error.Location.SourceSpan.Start)
                .Select(error =>
                    $"{error.Location.GetLineSpan().StartLinePosition.Line + 1}: {error.GetMessage(null)}\n"
                )
        );
    }
}
