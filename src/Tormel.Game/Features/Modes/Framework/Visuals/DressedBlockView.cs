using Tormel.Game.Blocks.Looks;

namespace Tormel.Game.Features.Modes.Framework.Visuals;

/// <summary>
/// A block that wears what its mode gives it, in every skin. Its name stands in the mode's `BlockViewOverride`.
/// </summary>
public abstract class DressedBlockView : BlockView
{
    static readonly Color gold = Color.Hex(0xFFBF1F);
    static readonly Color goldRim = Color.Hex(0xFFDB5E);

    protected static readonly Color Ink = Color.Hex(0x2A2257);
    protected static readonly Color Paper = Color.Hex(0xFFF9EC);

    protected ModelRenderer Body { get; private set; } = null!;

    /// <summary>It helps the player on.</summary>
    public bool IsGolden
    {
        get;
        set
        {
            field = value;
            UpdateBlocks();
        }
    }

    protected virtual string Model => "block";

    /// <summary>Paints the body. Called whenever its look may have changed.</summary>
    protected abstract void Dress();

    public sealed override void UpdateBlocks()
    {
        Body = Visuals.Dress(Model, Paper);
        Dress();
        if (IsGolden)
            (Body.Color, Body.ArrowColor, Body.Finish) = (gold, goldRim, Finish.Gold);
    }

    /// <summary>Shrinks to nothing, and takes no more taps from now on.</summary>
    public void Vanish(float seconds, EaseFunction ease, Action? then = null)
    {
        SwitchOffColliders();
        Visuals.IsInPile = false;
        Timeline
            .In(Scope)
            .Then(Tweens.Scale(Node, 0, seconds).By(ease))
            .OnComplete(() =>
            {
                Node.Active = false;
                then?.Invoke();
            });
    }

    /// <summary>A little jump: it was the right one.</summary>
    protected void Punch(float seconds) =>
        Timeline.In(Scope).Then(Tweens.PunchScale(Node, new Vector3(0.25f), seconds, 4));
}
