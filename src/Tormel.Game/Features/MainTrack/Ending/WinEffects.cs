using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.MainTrack.Ending;

/// <summary>Confetti over the whole window, in the moment in which the last block leaves.</summary>
[ViewAsset("Tormel LevelCompleteParticles")]
public sealed class WinEffects : UiView
{
    const float Duration = 4.5f;

    Confetti shower = null!;

    /// <summary>
    /// What is in the air goes on falling when a card comes: most of it behind the card, the nearest pieces before it. False
    /// when nothing is in the air.
    /// </summary>
    public static bool FallAround(UiView card, Scope scope)
    {
        var shower = Contexts
            .sharedInstance.game.GetGroup(GameMatcher.View)
            .Where(static view => !view.isDestroyed)
            .Select(static view => view.view.Value)
            .OfType<WinEffects>()
            .FirstOrDefault()
            ?.shower;
        if (shower is not { IsAlive: true })
            return false;
        // After this step the card has its backdrop.
        scope.After(0, () =>
        {
            shower.SetParent(card.Node.Parent, keepWorld: false);
            shower.SiblingIndex = card.Node.SiblingIndex;
        });
        return true;
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // Over the popup that comes meanwhile.
        Node.SetParent(CanvasView.RootOf(CanvasLayer.Foreground), keepWorld: false);
        var skin = TormelUtil.GetSelectedWinEffectSkinData(contexts);
        shower = new Confetti(look: skin?.Confetti);
        Root.Put(shower, new Confetti(isNear: true, look: skin?.Confetti));
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
        if (skin?.OverwriteSfx != true)
            Sounds.Play(Configs.Level.LevelCompleteConfettiSfx, volume: 0.3f);
        if (skin?.Sfx is { } sound)
            Sounds.Play(sound, skin.SfxVolume ?? 1);
        Scope.After(Duration, () => entity.isDestroyed = true, unscaled: true);
    }
}
