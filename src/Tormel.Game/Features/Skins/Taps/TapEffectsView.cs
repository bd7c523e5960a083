using Tormel.Game.Blocks.Effects;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Features.Skins.Taps;

/// <summary>Plays the selected tap skin at every tap, in the colour of what was touched.</summary>
[ViewAsset("TapEffectsView")]
public sealed class TapEffectsView : UiView, IAnySkinSelectedListener, IAnyTapScreenPositionListener
{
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
        var color = ColorAt(value);
        if (look.Rings > 0)
            Next().Play(look, value, color);
        if (look.Bits is { } bits && Contexts.game is { hasCamera: true, hasLevelBounds: true })
            Bits.Ring(bits, InFrontOfPile(value), color);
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

    /// <summary>That of the touched block. Beside the pile it is the one that a block there would have.</summary>
    public Color ColorAt(Vector2 point)
    {
        var level = TormelUtil.GetLevelColorIndex(Contexts);
        if (TormelUtil.GetSelectedBlockSkinData(Contexts)?.BlockModels?.SetOf(level) is not { } set)
            return Color.White;
        if (set.AccentType == AccentType.Disabled)
            return set.BackgroundColor is { R: > 0.5f, G: > 0.5f, B: > 0.5f }
                ? Color.Black
                : Color.White;
        if (Contexts.game.touchedBlockEntity is { hasView: true, view.Value: BlockView block })
            return block.Visuals.Color;
        var window = Host.Current.Screen.Area;
        var place = new Vector3((point - new Vector2(window.X, window.Y)) / window.Size, 0);
        return BlockModelContainer
            .GetTargetColor(set, BlockType.Fwd1X1, place, Facing())
            .WithAlpha(1);
    }

    /// <summary>The way out that leads away from the player.</summary>
    Quaternion Facing()
    {
        if (!Contexts.game.hasCamera)
            return Quaternion.Identity;
        var forward = Vector3.Transform(Vector3.UnitZ, Contexts.game.camera.Value.Node.Rotation);
        return Rotations.Look(BlockService.Directions.MaxBy(way => Vector3.Dot(way, forward)));
    }

    Vector3 InFrontOfPile(Vector2 point)
    {
        var camera = Contexts.game.camera.Value;
        var middle = Contexts.game.levelBounds.Value.Center;
        return camera
            .ScreenPointToRay(point)
            .At(Vector3.Distance(camera.Node.Position, middle) * Nearness);
    }
}
