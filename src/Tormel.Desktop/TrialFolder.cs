using Tormel.Engine.Storage;

namespace Tormel.Desktop;

/// <summary>A folder for a saved game that nobody wants to keep.</summary>
sealed class TrialFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("tormel-").FullName;

    public void Dispose()
    {
        try
        {
            Directory.Delete(Path, recursive: true);
        }
        catch (Exception error) when (DiskError.IsRefusal(error))
        {
            // The system clears away what is left in its folder for such things.
        }
    }
}
