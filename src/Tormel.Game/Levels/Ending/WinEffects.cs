using Tormel.Game.Ui.Views;

namespace Tormel.Game.Levels.Ending;

/// <summary>Confetti over the whole window, in the moment in which the last block leaves.</summary>
[ViewAsset(Asset)]
public sealed class WinEffects : UiView
{
    public const string Asset = "Tormel LevelCompleteParticles";

    const float Duration = 4.5f;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Root.Put(new Confetti(), new Confetti(isNear: true));
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
        Sounds.Play(Configs.Level.LevelCompleteConfettiSfx, volume: 0.3f);
        Scope.After(Duration, () => entity.isDestroyed = true, unscaled: true);
    }
}
