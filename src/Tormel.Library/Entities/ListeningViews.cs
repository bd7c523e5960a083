using Tormel.Engine.Sound;
using Tormel.Game.Base.Scopes;

namespace Tormel.Library.Entities;

/// <summary>A behaviour that hears of changes in the game for as long as it lives.</summary>
public abstract class StageListenerView : Behaviour
{
    protected Scope Listeners { get; private set; } = null!;

    protected Contexts Contexts { get; private set; } = null!;

    /// <summary>The place for <c>scope.Listen&lt;IAnyStartLevelListener&gt;(this)</c>.</summary>
    protected abstract void AddListeners(Contexts contexts, Scope scope);

    protected override void OnCreate()
    {
        Contexts = Contexts.sharedInstance;
        Listeners = Host.Current.Scope.Child(GetType().Name);
        AddListeners(Contexts, Listeners);
    }

    protected override void OnDestroy() => Listeners?.End();
}

/// <summary>Keeps a source of its own silent while the game is muted. What it stopped doesn't go on by itself.</summary>
public sealed class MuteableAudioSourceView
    : StageListenerView,
        IAnyMutedListener,
        IAnyMutedRemovedListener
{
    public required AudioSource AudioSource { get; init; }

    public void OnAnyMuted(AudioEntity entity)
    {
        AudioSource.IsMuted = true;
        AudioSource.Stop();
    }

    public void OnAnyMutedRemoved(AudioEntity entity) => AudioSource.IsMuted = false;

    protected override void AddListeners(Contexts contexts, Scope scope)
    {
        scope.Listen<IAnyMutedListener>(this);
        scope.Listen<IAnyMutedRemovedListener>(this);
        AudioSource.IsMuted = contexts.audio.isMuted;
    }
}
