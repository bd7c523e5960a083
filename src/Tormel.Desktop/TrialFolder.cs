namespace Tormel.Desktop;

/// <summary>A folder for a saved game that nobody wants to keep.</summary>
sealed class TrialFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("tormel-").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
