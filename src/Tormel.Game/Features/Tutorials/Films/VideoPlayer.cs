namespace Tormel.Game.Features.Tutorials.Films;

/// <summary>Plays a film over and over.</summary>
public sealed class VideoPlayer(Film film) : Behaviour
{
    public Film Film { get; } = film;

    /// <summary>Seconds into the film.</summary>
    public float Time { get; private set; }

    public void Restart() => Time = 0;

    protected override void OnUpdate() =>
        Time = (Time + Host.Current.Clock.UnscaledDelta) % Film.Seconds;
}
