namespace Tormel.Game.Base.Beats;

public enum BeatType
{
    OffBeat,
    OnBeat,
    UpBeat,
    DownBeat,
}
