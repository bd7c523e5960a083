namespace Tormel.Game.Builder.Input;

/// <summary>Whoever keeps a finger on a thing taps it again and again.</summary>
sealed class HoldSystem(Contexts contexts) : IExecuteSystem
{
    static BrisquellEntity? activated;

    BrisquellEntity? held;
    float left;

    static HoldSystem() => Statics.OnReset(static () => activated = null);

    /// <summary>The thing was held long enough to do something: letting it go does nothing more.</summary>
    public static bool HasActivated(BrisquellEntity entity) => activated == entity;

    public void Execute()
    {
        var selected = contexts.brisquell.inputSelectedEntity;
        if (selected is { isDestroyed: true } or { isDraggedBoardObject: true })
        {
            selected.isInputSelected = false;
            selected = null;
        }
        if (selected != held)
        {
            held = selected;
            activated = null;
            left = Configs.BrisquellEffects.InitialTapAndHoldDelay;
        }
        if (held == null || (left -= Host.Current.Clock.Delta) > 0)
            return;
        activated = held;
        held.isActivatedBoardObject = true;
        left = Configs.BrisquellEffects.TapAndHoldInterval / Divider;
    }

    float Divider =>
        contexts.brisquell.hasTapFrequencyDivider
            ? contexts.brisquell.tapFrequencyDivider.Value
            : 1;
}
