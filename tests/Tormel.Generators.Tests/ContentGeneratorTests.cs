/*
 * Runs two source generators in memory over text written in the tests, and checks the C# they
 * write and the mistakes they report. Run wraps the text in a File, hands it to a Roslyn driver
 * beside an empty compilation, and returns the generated source with the errors as "id line n".
 * The tests look for expected pieces of that source and compare the whole list of errors.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;
using Tormel.Generators.Sounds;
using Tormel.Generators.Texts;
using Xunit;

namespace Tormel.Generators.Tests;

/// <summary>Generators that read the files of designers: what they write, and what they say about mistakes.</summary>
public sealed class ContentGeneratorTests
{
    static (string Source, string[] Errors) Run(
        IIncrementalGenerator generator,
        string path,
        string content
    )
    {
        GeneratorDriver driver = CSharpGeneratorDriver.Create(
            [generator.AsSourceGenerator()],
            additionalTexts: [new File(path, content)]
        );
        var result = driver.RunGenerators(CSharpCompilation.Create("Game")).GetRunResult();
        // Single throws unless exactly one tree came out, so content with mistakes must still
        // yield its source.
        return (
            result.GeneratedTrees.Single().ToString(),
            [.. result.Diagnostics.Select(error => $"{error.Id} line {Line(error)}")]
        );
    }

    /// <summary>
    /// Roslyn counts lines from zero, these tests from one.
    /// </summary>
    static int Line(Diagnostic error) => error.Location.GetLineSpan().StartLinePosition.Line + 1;

    [Fact]
    public void A_text_key_becomes_a_property_or_a_method()
    {
        var (source, errors) = Run(
            new TextAccessorsGenerator(),
            "content/texts/base.txt",
            "# The menu\nMenu.Play = Play\nGift.Coins = ${coins} for \\\n  ${name}, ${coins}!\nMenu.P.lay = Play\nNo-Key = No\n"
        );
        Assert.Contains("public string MenuPlay => this[KeyMenuPlay];", source);
        Assert.Contains("const string KeyMenuPlay = \"Menu.Play\";", source);
        Assert.Contains("public string GiftCoins(string @coins, string @name) =>", source);
        Assert.Equal(["TEXT001 line 5", "TEXT001 line 6"], errors);
    }

    [Fact]
    public void A_cue_becomes_a_sound()
    {
        var (source, errors) = Run(
            new SoundNamesGenerator(),
            "content/sounds/cues.json",
            """
            {
              // "Old": gone
              "Tap": { "Layers": [{ "On": "Bell", "Play": ["C5"] }] },
              "Tap": {},
              "Two words": {}
            }
            """
        );
        // Takes what stands between the first two opening braces as the list of names; the filter
        // drops the empty piece that a trailing comma leaves.
        Assert.Equal(
            ["None", "Tap"],
            source
                .Split('{')[1]
                .Trim(' ', '\n', '\r', '}')
                .Split(',', StringSplitOptions.TrimEntries)
                .Where(name => name.Length > 0)
        );
        Assert.Equal(["SOUND001 line 4", "SOUND001 line 5"], errors);
    }

    sealed class File(string path, string content) : AdditionalText
    {
        public override string Path => path;

        public override SourceText GetText(CancellationToken cancellationToken = default) =>
            SourceText.From(content);
    }
}
