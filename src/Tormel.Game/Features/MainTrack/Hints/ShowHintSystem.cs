using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Features.Tutorials.FirstLevels;

namespace Tormel.Game.Features.MainTrack.Hints;

/// <summary>
/// While a hint is on, a block in sight shines that can leave, else one that a tap collects or wakes. The others step back.
/// When it has left the next one shines. Where none is in sight, the finger shows how to turn the pile.
/// </summary>
sealed class ShowHintSystem(Contexts contexts) : IExecuteSystem
{
    const float PulseSeconds = 1.2f;
    const float FadeSeconds = 0.4f;
    const int StepsBetweenLooks = 10;

    readonly GameContext game = contexts.game;
    readonly Group<GameEntity> blocks = contexts.game.GetGroup(BlockService.BlockMatcher);
    GameEntity? shown;
    GameEntity? finger;
    float strength;
    float time;

    public void Execute()
    {
        var isNeeded = IsNeeded;
        if (!isNeeded && strength == 0 && finger == null)
            return;
        var seconds = Host.Current.Clock.Delta;
        if (isNeeded && Host.Current.Clock.Frame % StepsBetweenLooks == 0 && !IsGood(shown))
            Choose();
        if (!isNeeded)
            ShowTurning(false);
        var isOn = isNeeded && shown != null;
        strength = Math.Clamp(strength + (isOn ? seconds : -seconds) / FadeSeconds, 0, 1);
        time += seconds;
        Light();
    }

    bool IsNeeded =>
        game
            is {
                hasLevelHint: true,
                isLevelCompleteRequested: false,
                isLevelComplete: false,
                isLevelFailed: false,
                isAllFadeInComplete: true
            }
        && LevelService.IsMainTrack
        && !ModalService.Instance.HasAnyModalUi;

    void Choose()
    {
        var useful = blocks.Where(IsUseful).ToArray();
        shown = useful
            .OrderByDescending(BlockService.CanLeave)
            .FirstOrDefault(static block => BlockSight.PointOn(block) != null);
        time = 0;
        ShowTurning(shown == null && useful.Length > 0);
    }

    static bool IsGood(GameEntity? block) =>
        block != null && IsUseful(block) && BlockSight.PointOn(block) != null;

    /// <summary>The door to a mode isn't: it leads away from the level.</summary>
    static bool IsUseful(GameEntity block) =>
        block
            is {
                isEnabled: true,
                isMovedOut: false,
                isDestroyed: false,
                hasView: true,
                isGameModeBlock: false
            }
        && BlockService.IsWorthATap(block);

    void Light()
    {
        var pulse = 0.65f - 0.35f * MathF.Cos(time / PulseSeconds * MathF.Tau);
        foreach (var block in blocks)
            if (block is { hasView: true, view.Value: BlockView { Gestures: var gestures } })
                gestures.Light = strength * (block == shown ? pulse : -1);
    }

    void ShowTurning(bool isOn)
    {
        if (isOn && finger is not { isEnabled: true, isDestroyed: false })
        {
            finger = game.Show<TutorialMoveView>();
            finger.isCleanUpWithLevel = true;
        }
        else if (!isOn && finger is { isEnabled: true })
        {
            finger.isDestroyed = true;
            finger = null;
        }
    }
}
