namespace Tormel.Game.Features.Skins.Taps;

/// <summary>Notes where the level is tapped. Buttons and popups have effects of their own.</summary>
sealed class TapEffectSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        var pointer = Host.Current.Pointer;
        if (
            pointer.Down
            && !ModalService.Instance.HasAnyModalUi
            && !Host.Current.Interface.IsPointerOver
        )
            contexts.game.ReplaceTapScreenPosition(pointer.Position);
    }
}
