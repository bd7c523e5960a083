/*
 * Reads the build's facts once, in the constructor, from a JSON file in the game's content. If the
 * file is missing, an empty object takes its place, so that the fallbacks apply.
 */
using System.ComponentModel;
using System.Globalization;
using System.Text.Json;
using Tormel.Game.Base.Developer;

namespace Tormel.Game.Base.App;

/// <summary>What the game was built from. The build writes it into a file of its own.</summary>
[Category("Build")]
public sealed class BuildInfo : ICorvaneDebugOption
{
    const string File = "corvane-build-info.json";

    public string CorvaneVersion { get; }
    public string GitBranch { get; }
    public string GitCommitSHA { get; }
    public string BuildTimestamp { get; }

    public BuildInfo()
    {
        var content = Host.Current.Content;
        // Only a missing file is covered: broken JSON throws here.
        using var info = JsonDocument.Parse(content.Exists(File) ? content.ReadText(File) : "{}");
        // The property's name is also the JSON key, so renaming one means changing what the build
        // writes.
        CorvaneVersion = Text(info, nameof(CorvaneVersion));
        GitBranch = Text(info, nameof(GitBranch));
        GitCommitSHA = Text(info, nameof(GitCommitSHA));
        var ticks = info.RootElement.TryGetProperty("BuildTimestampTicks", out var value)
            ? value.GetInt64()
            : 0;
        // Zero ticks give the first day of year 1. The format writes GMT without converting, so
        // the ticks are taken as UTC.
        BuildTimestamp = new DateTime(ticks).ToString("R", CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// A missing, null or empty text becomes "Unknown", but a number throws.
    /// </summary>
    static string Text(JsonDocument info, string name) =>
        info.RootElement.TryGetProperty(name, out var text)
        && text.GetString() is { Length: > 0 } known
            ? known
            : "Unknown";
}
