using System.Globalization;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Tormel.Generators.Configs;
using Xunit;

namespace Tormel.Generators.Tests;

public sealed class ConfigsGeneratorTests
{
    const string Attributes = """
        namespace Tormel.Game
        {
            public sealed class ConfigAttribute(string module) : System.Attribute
            {
                public string RemotePrefix { get; init; }
            }
            public sealed class RemoteAttribute(string key = null) : System.Attribute;
        }

        """;

    static GeneratorRunResult Run(string text) =>
        CSharpGeneratorDriver
            .Create(new ConfigsGenerator())
            .RunGenerators(
                CSharpCompilation.Create(
                    "Game",
                    [CSharpSyntaxTree.ParseText(Attributes + text)],
                    [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)]
                )
            )
            .GetRunResult()
            .Results.Single();

    [Fact]
    public void An_interface_becomes_a_record_with_its_remote_keys()
    {
        var run = Run(
            """
            namespace Tormel.Game.Ice
            {
                public interface IFrozen { [Remote] bool Enabled { get; } }

                [Config("Ice", RemotePrefix = "Cold")]
                public interface IIceConfig : IFrozen
                {
                    [Remote("Level")] int UnlockLevel { get; }
                    Layer[] Layers { get; }
                    int Twice => UnlockLevel * 2;
                }

                public sealed record Layer(int Depth, float Share = 0.5f);
            }
            """
        );
        var source = run
            .GeneratedSources.Single(s => s.HintName == "Ice.g.cs")
            .SourceText.ToString();
        Assert.Empty(run.Diagnostics);
        Assert.Contains("UnlockLevel = remote.GetInt(\"Level\", UnlockLevel);", source);
        Assert.Contains("Enabled = remote.GetBool(\"Cold_Enabled\", Enabled);", source);
        Assert.Contains("Depth: values[\"Depth\"].Int()", source);
        Assert.Contains("(float)0.5f", source);
        Assert.DoesNotContain("Twice", source);
    }

    [Fact]
    public void Values_that_no_file_can_hold_are_refused_where_they_stand()
    {
        var run = Run(
            """
            namespace Tormel.Game.Ice;

            [Config("Ice")]
            public interface IIceConfig
            {
                System.Action Melt { get; }
                [Remote] long Age { get; }
            }
            """
        );
        Assert.Equal(
            [
                "Melt can't be read from a file as System.Action",
                "Age can't be remote: only int, float, bool and string can",
            ],
            run.Diagnostics.Select(error => error.GetMessage(CultureInfo.InvariantCulture))
        );
        Assert.All(run.Diagnostics, error => Assert.True(error.Location.IsInSource));
    }

    [Fact]
    public void A_mistake_in_one_record_leaves_the_others_alone()
    {
        var run = Run(
            """
            namespace Tormel.Game.Ice;

            [Config("Ice")] public interface IIceConfig { int Depth { get; } int Melt(); int Twice() => Depth * 2; }
            [Config("Ice")] public interface ISnowConfig { int Depth { get; } }
            [Config("Dry ice")] public interface IDryIceConfig { int Depth { get; } }
            [Config("Hail")] public interface IHailConfig { int Size { get; } int Fall(); }
            [Config("Fog")] interface IFogConfig { int Depth { get; } }
            [Config] public interface IDewConfig { int Depth { get; } }
            partial class ScriptableHailConfig { public int Fall() => Size; }
            """
        );
        Assert.Equal(
            [
                "Melt is no value: give it a body here, or write it in 'partial class ScriptableIceConfig'",
                "'Ice' is the module of Tormel.Game.Ice.IIceConfig already: give this one another name",
                "'Dry ice' can't be a name in Configs: write one word that begins with a letter",
                "IFogConfig must be public and outside of other types: Configs gives it to everybody",
            ],
            run.Diagnostics.Select(error => error.GetMessage(CultureInfo.InvariantCulture))
        );
        Assert.Equal(
            ["ConfigCatalog.g.cs", "Hail.g.cs", "Ice.g.cs"],
            run.GeneratedSources.Select(source => source.HintName).Order()
        );
    }
}
