using System.Text.Json;

namespace Tormel.Game.Base.Tuning;

/// <summary>A file of tuning values, read for one record.</summary>
public static class TuningFile
{
    static readonly JsonDocumentOptions Options = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    /// <summary>"IceBlocks" stands in "tuning/ice-blocks.json".</summary>
    public static string PathOf(string module)
    {
        var name = string.Concat(
            module.Select(
                (letter, i) =>
                    i > 0 && char.IsUpper(letter) && !char.IsUpper(module[i - 1])
                        ? "-" + char.ToLowerInvariant(letter)
                        : char.ToLowerInvariant(letter).ToString()
            )
        );
        return $"tuning/{name}.json";
    }

    /// <summary>Reads a file that names only what is different from another one.</summary>
    public static T Read<T>(string path, string usual, Func<TuningObject, T> create) =>
        Read(usual, others => Read(path, own => create(own.Over(others))));

    /// <summary>Hands the file's values to <paramref name="create"/> and checks that it took them all.</summary>
    /// <exception cref="ContentException">The file is missing, or holds anything but what the record needs.</exception>
    public static T Read<T>(string path, Func<TuningObject, T> create)
    {
        try
        {
            using var document = JsonDocument.Parse(Host.Current.Content.ReadStream(path), Options);
            return new TuningValue(path, "", document.RootElement).Object(create);
        }
        catch (JsonException error)
        {
            throw ContentException.Of(path, error);
        }
    }
}
