using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Tormel.Generators.Sounds;

/// <summary>Makes the enum `Sound` from the cues of `content/sounds/cues.json`.</summary>
[Generator]
public sealed class SoundNamesGenerator : IIncrementalGenerator
{
    static readonly DiagnosticDescriptor BadCue = new(
        "SOUND001",
        "Cue can't be named",
        "'{0}' can't name a sound: it occurs twice, or holds more than letters and digits",
        "Sounds",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true
    );

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var cues = context.AdditionalTextsProvider.Where(static file =>
            file.Path.Replace('\\', '/').EndsWith("sounds/cues.json", StringComparison.Ordinal)
        );
        context.RegisterSourceOutput(cues, static (output, file) => Generate(output, file));
    }

    static void Generate(SourceProductionContext output, AdditionalText file)
    {
        if (file.GetText(output.CancellationToken) is not { } text)
            return;
        var names = new HashSet<string>(StringComparer.Ordinal) { "None" };
        var members = new StringBuilder();
        foreach (var (name, start) in CueNames.In(text.ToString()))
        {
            if (IsUsable(name) && names.Add(name))
                members.AppendLine($"    {name},");
            else
                output.ReportDiagnostic(Diagnostic.Create(BadCue, Place(file, text, start), name));
        }
        output.AddSource(
            "Sound.g.cs",
            $$"""
            namespace Tormel.Game.Base.Audio;

            /// <summary>Every sound of the game, as it is called in `content/sounds/cues.json`.</summary>
            public enum Sound
            {
                None,
            {{members}}}

            """
        );
    }

    static bool IsUsable(string name) =>
        name.Length > 0 && char.IsLetter(name[0]) && name.All(char.IsLetterOrDigit);

    static Location Place(AdditionalText file, SourceText text, int start)
    {
        var span = new TextSpan(start, 0);
        return Location.Create(file.Path, span, text.Lines.GetLinePositionSpan(span));
    }
}
