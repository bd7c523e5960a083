using Tormel.Game.Blocks.Rules;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Levels.Ending;

/// <summary>Confetti over the whole window, in the moment in which the last block leaves.</summary>
[ViewAsset(Asset)]
public sealed class WinEffects : UiView
{
    public const string Asset = "Tormel LevelCompleteParticles";

    const float Duration = 4.5f;

    /// <summary>Confetti is in the air.</summary>
    public static bool AreSeen =>
        Contexts
            .sharedInstance.game.GetGroup(GameMatcher.Asset)
            .Any(static view => view is { isDestroyed: false, asset.Value: Asset });

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // The shower goes on in front of the popup that comes meanwhile.
        Node.SetParent(CanvasView.RootOf(CanvasLayer.Foreground), keepWorld: false);
        var skin = TormelUtil.GetSelectedWinEffectSkinData(contexts);
        Root.Put(
            new Confetti(look: skin?.Confetti),
            new Confetti(isNear: true, look: skin?.Confetti)
        );
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
        if (skin?.OverwriteSfx != true)
            Sounds.Play(Configs.Level.LevelCompleteConfettiSfx, volume: 0.3f);
        if (skin?.Sfx is { } sound)
            Sounds.Play(sound, skin.SfxVolume ?? 1);
        Scope.After(Duration, () => entity.isDestroyed = true, unscaled: true);
    }
}
