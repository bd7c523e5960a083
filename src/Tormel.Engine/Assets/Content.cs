namespace Tormel.Engine.Assets;

/// <summary>Reads the files that designers edit, by their path below `content/`.</summary>
public sealed class Content(string folder)
{
    public string Folder { get; } = folder;

    public bool Exists(string path) => File.Exists(Full(path));

    public string ReadText(string path) => File.ReadAllText(Full(path));

    public byte[] ReadBytes(string path) => File.ReadAllBytes(Full(path));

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

    string Full(string path) => Path.Combine(Folder, path);
}
