using Tormel.Game.Features.MainTrack.Reports;
using Tormel.Game.Features.Tutorials.Films;

namespace Tormel.Game.Features.Modes.Framework;

/// <summary>
/// The rules of one mode. Its feature adds it like a system, and it is called only while that very mode runs:
/// <code>sealed class PairMode(Contexts contexts) : GameMode(contexts, "PairMode") { ... }</code>
/// What the mode begins in <see cref="Scope"/> ends with it, whichever way it ends.
/// </summary>
public abstract class GameMode(Contexts contexts, string modeId) : IInitializeSystem, IPlayedMode
{
    public string ModeId { get; } = modeId;

    public bool IsActive => GameModeManagementService.IsActive(ModeId);

    /// <summary>The popup of a lost level; none if the mode can't be lost or shows it itself.</summary>
    public virtual string? FailPopup => null;

    public virtual (float Top, float Bottom)? PileRoom => (290, 1810);

    public virtual bool IsAtWork => false;

    public virtual bool IsWon => true;

    public virtual bool IsEndless => false;

    /// <summary>Explains the mode, the first time that it is played.</summary>
    protected virtual VideoTutorialData? Film => null;

    protected Contexts Contexts { get; } = contexts;

    protected GameContext Game => Contexts.game;

    /// <summary>The life of the mode with all its levels. A single level's is <see cref="LevelService.Scope"/>.</summary>
    protected static Scope Scope => GameModeManagementService.Scope;

    public virtual void Initialize() => GameModeManagementService.Register(this);

    /// <summary>The mode begins; its first level isn't there yet.</summary>
    protected internal virtual void OnModeStart() { }

    /// <summary>A level begins, the first one or a further one, or the same anew. Its blocks stand.</summary>
    protected internal virtual void OnLevelStart() { }

    protected internal virtual void OnLevelWon() { }

    /// <summary>A tap on a block. True if the mode does something else with it than let it fly.</summary>
    protected internal virtual bool TakeTap(GameEntity block) => false;

    /// <summary>The mode ends, also when something else begins in its place. Everything is still there.</summary>
    protected internal virtual void OnModeEnd(GameModeEndType how) { }

    /// <summary>
    /// A rule for the feature's list that counts only while the mode runs:
    /// <c>Add(game.On(GameMatcher.MovedOut.Added(), mode.While(mode.Clear)))</c>.
    /// </summary>
    public Action<List<T>> While<T>(Action<List<T>> rule) =>
        entities =>
        {
            if (IsActive && !Contexts.gameMode.hasGameModeEnd)
                rule(entities);
        };

    /// <summary>Whoever has opened something meanwhile, even the question about leaving, answers that first.</summary>
    internal async Task Explain()
    {
        if (Film is not { } film)
            return;
        VideoTutorialPopupService.Arm(film);
        await Scope.Until(static () => PlayerAttention.IsFree);
        VideoTutorialPopupService.Show(film);
    }

    /// <summary>
    /// The level that the event log hears of, and the number that players read, both counted from 0: how far the player is on
    /// the main track, unless the mode tells its own.
    /// </summary>
    protected virtual (int Level, int Shown) ReportedLevel =>
        (LevelService.CurrentLevel, LevelService.CompletedLevels);

    /// <summary>Tells the event log that a level of the mode begins.</summary>
    protected void TrackStart(string levelType, params CorvaneParameter[] values) =>
        Tracking.Instance.TrackLevelStartIncludingBlockSkinID(
            ReportedLevel.Level,
            ReportedLevel.Shown,
            Game.isLevelReused,
            levelType,
            values
        );

    /// <param name="result">"complete", "fail", "retry" or "quit".</param>
    protected void TrackEnd(string levelType, string result, params CorvaneParameter[] values) =>
        TormelLevelTrackingExtension.ReportAs(levelType, () =>
            Tracking.Instance.TrackLevelEndIncludingSkinIds(
                ReportedLevel.Level + 1,
                ReportedLevel.Shown + 1,
                Game.isLevelReused,
                new(),
                result,
                values
            )
        );
}
