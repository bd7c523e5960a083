using Tormel.Game.Levels.Flow;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Levels.Building;

/// <summary>
/// What most level providers share: things that live as long as the level, and popups that follow its end after a
/// while. A new start or a later end takes back what is still waiting.
/// </summary>
public abstract class AbstractDefaultLevelProvider(Contexts contexts) : ILevelProvider
{
    readonly Group<GameEntity> levelEntities = contexts.game.GetGroup(GameMatcher.CleanUpWithLevel);

    protected Contexts Contexts { get; } = contexts;

    /// <summary>Ends when the level is cleaned up, with all that still waits in it.</summary>
    protected Scope LevelScope { get; private set; } = NewScope();

    static Scope NewScope() => Host.Current.Scope.Child("level");

    public abstract void Initialize();
    public abstract void CreateLevel(int level);

    public virtual void CleanUp()
    {
        LevelScope.End();
        LevelScope = NewScope();
        foreach (var entity in levelEntities.GetEntities())
            entity.isDestroyed = true;
    }

    public virtual void OnLevelStart(int level) =>
        Contexts.game.ReplaceLevelStartTimestamp(Host.Current.Clock.UtcNow);

    public virtual void OnLevelComplete(int level)
    {
        PlayLevelCompleteParticles();
        OpenDefaultCompletePopup("Tormel LevelCompletePopup");
    }

    public virtual void OnLevelCompleteRequested(int level) { }

    public virtual void OnLevelFailed(int level) => OpenDefaultFailPopup("Tormel LevelFailPopup");

    protected abstract void PlayLevelCompleteParticles();

    protected virtual void OpenDefaultCompletePopup(string popup) =>
        OpenAtEnd(popup, Contexts.game.levelCompletePopupDelay.Value, Sound.LevelComplete);

    protected void OpenDefaultFailPopup(string popup) =>
        OpenAtEnd(popup, Configs.Level.FailAnimationDuration, Sound.LevelFailed);

    /// <summary>Only one popup waits for the level's end: a later one takes its place.</summary>
    protected void OpenAtEnd(string popup, float delay, Sound sound) =>
        LevelScope.After(
            delay,
            () =>
            {
                Sounds.Play(sound);
                Contexts.game.CreateGamePopup(popup);
            },
            slot: "level end"
        );
}
