using Tormel.Engine;
using Tormel.Engine.Sound;
using Tormel.Scenes;
using Tormel.Tests.Services.Audio;

namespace Tormel.Tests.Ui;

/// <summary>The frame's systems and all canvases, without a game.</summary>
public abstract class UiFixture : IDisposable
{
    private protected RecordedSound Sound { get; } = new();
    protected Host Host { get; }
    protected UiStage Stage { get; }
    protected List<Exception> Errors { get; } = [];
    protected Contexts Contexts => Stage.Contexts;

    /// <param name="content">Another folder than the game's own, for other tuning values.</param>
    protected UiFixture(string? content = null)
    {
        Host = GameHost.Start(content: content, sound: Sound, onError: Errors.Add);
        Contexts.sharedInstance.audio.SetAppAudioSource(new AudioSource());
        Contexts.sharedInstance.audio.SetGameAudioSource(new AudioSource());
        Stage = new(Host);
    }

    public virtual void Dispose()
    {
        Host.Dispose();
        GC.SuppressFinalize(this);
    }
}
