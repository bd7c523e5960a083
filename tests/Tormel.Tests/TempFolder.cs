namespace Tormel.Tests;

/// <summary>A folder of its own for one test.</summary>
sealed class TempFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("tormel-test-").FullName;

    public string File(string name) => System.IO.Path.Combine(Path, name);

    /// <summary>Changes a text in a file that must hold it.</summary>
    public void Replace(string name, string text, string by)
    {
        var old = System.IO.File.ReadAllText(File(name));
        if (!old.Contains(text, StringComparison.Ordinal))
            throw new ArgumentException($"{name} doesn't hold {text}");
        System.IO.File.WriteAllText(File(name), old.Replace(text, by, StringComparison.Ordinal));
    }

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
