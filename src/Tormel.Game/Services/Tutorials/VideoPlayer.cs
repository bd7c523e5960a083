namespace Tormel.Game.Services.Tutorials;

/// <summary>Turns the pages of a flip-book, over and over.</summary>
public sealed class VideoPlayer : Behaviour
{
    double time;

    /// <summary>Names of the pictures in their order.</summary>
    public IReadOnlyList<string> Pages { get; set; } = [];
    public float SecondsPerPage { get; set; } = 0.1f;
    public bool IsPlaying { get; private set; }

    public string CurrentPage =>
        Pages.Count == 0 ? "" : Pages[(int)(time / SecondsPerPage) % Pages.Count];

    public void Play() => IsPlaying = true;

    public void Pause() => IsPlaying = false;

    protected override void OnUpdate()
    {
        if (IsPlaying)
            time += Host.Current.Clock.Delta;
    }
}
