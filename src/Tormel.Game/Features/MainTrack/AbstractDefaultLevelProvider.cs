using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.Skins.Chests;

namespace Tormel.Game.Features.MainTrack;

/// <summary>
/// What most level providers share: things that live as long as the level, and popups that follow its end after a
/// while. A new start or a later end takes back what is still waiting.
/// </summary>
public abstract class AbstractDefaultLevelProvider(Contexts contexts) : ILevelProvider
{
    readonly Group<GameEntity> levelEntities = contexts.game.GetGroup(GameMatcher.CleanUpWithLevel);

    protected Contexts Contexts { get; } = contexts;

    public abstract void Initialize();
    public abstract void CreateLevel(int level);

    public virtual void CleanUp()
    {
        LevelService.EndScope();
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

    /// <summary>Nothing falls for a level that was skipped, or that somebody else has won.</summary>
    protected virtual void PlayLevelCompleteParticles()
    {
        if (
            LevelService.PlayedMode is { IsWon: false }
            || Contexts.game
                is { hasCurrentLevelMetaData: true, currentLevelMetaData.Data.Skipped: true }
        )
            return;
        LevelService.Scope.After(
            Configs.Level.WinParticlesDelay,
            () =>
                Contexts.game.CreateGameCanvasView(
                    TormelUtil.GetSelectedWinEffectSkinData(Contexts)?.WinEffectName
                        ?? ViewAssets.NameOf<WinEffects>()
                ),
            slot: "particles"
        );
    }

    protected virtual void OpenDefaultCompletePopup(string popup) =>
        OpenAfterWin(popup, Contexts.game.levelCompletePopupDelay.Value);

    protected void OpenDefaultFailPopup(string popup) =>
        AtEnd(Configs.Level.FailAnimationDuration, () =>
        {
            TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
            Sounds.Play(Configs.Level.LevelFailedSfx);
            Contexts.game.CreateGamePopup(popup);
        });

    protected void OpenAfterWin(string popup, float delay) => AtEnd(delay, () =>
        {
            CheerForWin();
            // Chests lead on to the usual popup.
            Contexts.game.CreateGamePopup(
                Contexts.game.isChestReady ? ViewAssets.NameOf<ChestsPopupView>() : popup
            );
        });

    protected static void CheerForWin()
    {
        TapticFeedbackService.Instance.Notification(NotificationFeedback.Success);
        Sounds.Play(Configs.Level.LevelCompleteSfx);
    }

    /// <summary>Only one thing waits for the level's end: a later one takes its place.</summary>
    protected static void AtEnd(float delay, Action call) =>
        LevelService.Scope.After(delay, call, slot: "level end");
}
