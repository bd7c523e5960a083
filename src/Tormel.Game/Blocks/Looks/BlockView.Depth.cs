using Tormel.Game.Blocks.Taps;

namespace Tormel.Game.Blocks.Looks;

/// <summary>
/// Inner layers of the endless mode lie in the dusk, else their small blocks would be the busiest part of the picture.
/// </summary>
public partial class BlockView
{
    static readonly Color dusk = Color.Hex(0x3A3270);

    Timeline? clearing;

    /// <summary>Its cells lie between those of the pile around it.</summary>
    bool IsInside => LinkedEntity is { hasEndlessLayer: true, endlessLayer.Value: > 0 };

    /// <summary>Neither waiting nor on its way out.</summary>
    bool Stands => !IsInside && LinkedEntity is { isMovedOut: false };

    static float DuskOf(int layer) =>
        layer switch
        {
            <= 0 => 0,
            1 => 0.3f,
            _ => 0.55f,
        };

    public override void OnEndlessLayer(GameEntity entity, int value)
    {
        // What it was doing ends on the layer on which it began.
        Finish(complete: true);
        base.OnEndlessLayer(entity, value);
        ClearUp(DuskOf(value));
        // The shade between the blocks gets deeper on the last half of the way.
        Timeline
            .In(Scope)
            .At(LayerChange / 2, () => Visuals.IsInPile = Stands)
            .At(LayerChange, ShowDepth);
    }

    void ShowDepth()
    {
        var layer = LinkedEntity.hasEndlessLayer ? LinkedEntity.endlessLayer.Value : 0;
        clearing?.Stop();
        Visuals.Veil = dusk.WithAlpha(DuskOf(layer));
        Visuals.ShowsArrow = !BlockInteraction.LiesTooDeep(Contexts.game, LinkedEntity);
        (Visuals.IsInPile, Visuals.WaitsInPile) = (Stands, IsInside);
    }

    void ClearUp(float to)
    {
        Visuals.ShowsArrow = !BlockInteraction.LiesTooDeep(Contexts.game, LinkedEntity);
        if (Visuals.Veil.A == to)
            return;
        clearing?.Stop();
        clearing = Timeline
            .In(Scope)
            .Then(
                Tweens.Float(Visuals.Veil.A, to, LayerChange, strength =>
                    Visuals.Veil = dusk.WithAlpha(strength)
                )
            );
    }
}
