using System.Runtime.CompilerServices;
using Microsoft.CodeAnalysis;
using Xunit;

namespace Tormel.Generators.Tests;

/// <summary>
/// Each folder of `Cases` is one: components in `Input.txt`, and beside it what they give. `Errors.txt` lists the
/// mistakes that are told, any other file is named after a generated one. After a wanted change, run the tests once with
/// WRITE_CASES=1 and read the difference.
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

        written["Errors"] = ErrorsOf(run, expected.ContainsKey("Errors"));
        written["Input"] = expected["Input"];
        if (Environment.GetEnvironmentVariable("WRITE_CASES") == "1")
            Write(name, expected.Keys, written);

        Assert.Equal(expected.GetValueOrDefault("Errors", ""), written["Errors"]);
        foreach (var (file, text) in expected)
            Assert.Equal(text, written.GetValueOrDefault(file));
    }

    static void Write(
        string name,
        IEnumerable<string> files,
        Dictionary<string, string> written,
        [CallerFilePath] string source = ""
    )
    {
        foreach (var file in files)
            File.WriteAllText(
                Path.Combine(Path.GetDirectoryName(source)!, "Cases", name, file + ".txt"),
                written.GetValueOrDefault(file, "")
            );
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
