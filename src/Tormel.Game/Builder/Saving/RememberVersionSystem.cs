using Tormel.Game.Base.App;

namespace Tormel.Game.Builder.Saving;

/// <summary>Notes which version of the game has written the builder's records last, for whoever has to convert them one day.</summary>
sealed class RememberVersionSystem : IInitializeSystem
{
    static readonly Saved<int> last = new("LastSaveVersion", 0);

    public void Initialize()
    {
        var version = AppVersion.Current;
        last.Value = version.Major == 0 ? version.Minor : version.Major;
    }
}
