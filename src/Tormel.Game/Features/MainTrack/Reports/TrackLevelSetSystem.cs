namespace Tormel.Game.Features.MainTrack.Reports;

/// <summary>Tells the event log once when the levels of the game are other ones than at its last start.</summary>
sealed class TrackLevelSetSystem : IInitializeSystem
{
    static readonly Saved<string> last = new("Tormel.LastLevelSet", "");

    public void Initialize()
    {
        var name = LevelService.GetCurrentLevelSet().Name;
        if (last.Value == name)
            return;
        Tracking.Instance.TrackLevelSetChange(name);
        last.Value = name;
    }
}
