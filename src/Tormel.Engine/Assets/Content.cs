using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Tormel.Engine.Storage;

namespace Tormel.Engine.Assets;

/// <summary>
/// Reads the files that designers edit, by their path below `content/`. One that is missing or can't be read is told by
/// a <see cref="ContentException"/>.
/// </summary>
public sealed class Content(string folder)
{
    public string Folder { get; } = folder;

    public bool Exists(string path) => File.Exists(Full(path));

    public string ReadText(string path) => Read(path, File.ReadAllText);

    public byte[] ReadBytes(string path) => Read(path, File.ReadAllBytes);

    /// <summary>For text: unlike mere bytes, a stream may begin with the mark that some editors write.</summary>
    public Stream ReadStream(string path) => new MemoryStream(ReadBytes(path));

    public T ReadJson<T>(string path, JsonTypeInfo<T> type)
        where T : class
    {
        try
        {
            return JsonSerializer.Deserialize(ReadStream(path), type)
                ?? throw new ContentException(path, "this file is empty.");
        }
        catch (JsonException error)
        {
            throw ContentException.Of(path, error);
        }
    }

    /// <summary>Paths below `content/` with forward slashes, in ordinal order.</summary>
    public IReadOnlyList<string> List(string folderPath, string pattern = "*")
    {
        var root = Full(folderPath);
        if (!Directory.Exists(root))
            return [];
        return
        [
            .. Directory
                .EnumerateFiles(root, pattern, SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(Folder, file).Replace('\\', '/'))
                .Order(StringComparer.Ordinal),
        ];
    }

    T Read<T>(string path, Func<string, T> read)
    {
        try
        {
            return read(Full(path));
        }
        catch (Exception error) when (error is FileNotFoundException or DirectoryNotFoundException)
        {
            throw new ContentException(path, "this file is missing.");
        }
        catch (Exception error) when (DiskError.IsRefusal(error))
        {
            throw new ContentException(path, "the system doesn't let the game read this file.");
        }
    }

    string Full(string path) => Path.Combine(Folder, path);
}
