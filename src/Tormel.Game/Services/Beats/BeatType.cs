namespace Tormel.Game.Services.Beats;

public enum BeatType
{
    OffBeat,
    OnBeat,
    UpBeat,
    DownBeat,
}
