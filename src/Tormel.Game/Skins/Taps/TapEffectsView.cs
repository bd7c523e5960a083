using Tormel.Game.Blocks.Effects;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Skins.Collection;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Skins.Taps;

/// <summary>Plays the selected tap skin at every tap, in the colour of what was touched.</summary>
[ViewAsset(Asset)]
public sealed class TapEffectsView : UiView, IAnySkinSelectedListener, IAnyTapScreenPositionListener
{
    public const string Asset = "TapEffectsView";

    /// <summary>So many at once; a further tap takes the place of the oldest.</summary>
    const int MaxBufferSize = 10;

    /// <summary>Share of the way from the eye to the pile's middle at which bits are thrown.</summary>
    const float Nearness = 0.72f;

    readonly Queue<TapRings> effects = [];
    TapEffectLook? current;

    protected override void Make() => Root.CatchesPointer = false;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IAnySkinSelectedListener>(this);
        Scope.Listen<IAnyTapScreenPositionListener>(this);
        UpdateEffect();
    }

    public void OnAnySkinSelected(GameEntity entity, string type, string id, string method)
    {
        if (type == SkinType.Tap)
            UpdateEffect();
    }

    void UpdateEffect()
    {
        var wanted = (
            TormelUtil.GetSelectedSkinData(Contexts, SkinType.Tap) as TapSkinData
        )?.Effect;
        if (wanted == current)
            return;
        while (effects.TryDequeue(out var effect))
            effect.Destroy();
        current = wanted;
    }

    public void OnAnyTapScreenPosition(GameEntity entity, Vector2 value)
    {
        if (current is not { } look)
            return;
        var color = TouchedColor();
        if (look.Rings > 0)
            Next().Play(look, value, color);
        if (look.Bits is { } bits && Contexts.game is { hasCamera: true, hasLevelBounds: true })
            Bits.Burst(bits, InFrontOfPile(value), color);
    }

    TapRings Next()
    {
        var isFree = effects.TryPeek(out var oldest) && !oldest.IsPlaying;
        var next = isFree || effects.Count >= MaxBufferSize ? effects.Dequeue() : new TapRings();
        if (next.Parent == null)
            Root.Put(next);
        effects.Enqueue(next);
        return next;
    }

    Color TouchedColor() =>
        Contexts.game.touchedBlockEntity is { hasView: true, view.Value: BlockView block }
            ? block.Visuals.Color
            : Color.White;

    Vector3 InFrontOfPile(Vector2 point)
    {
        var camera = Contexts.game.camera.Value;
        var middle = Contexts.game.levelBounds.Value.Center;
        return camera
            .ScreenPointToRay(point)
            .At(Vector3.Distance(camera.Node.Position, middle) * Nearness);
    }
}
