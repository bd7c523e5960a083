using Tormel.Engine.Input;

namespace Tormel.Game.Base.Ui.BackKey;

/// <summary>
/// Escape does what the last view that asked for it wants, and nothing else. Where the player has hidden all buttons, it brings
/// them back.
/// </summary>
public sealed class GoBackSystem(Contexts contexts) : IInitializeSystem, IExecuteSystem
{
    public void Initialize() => contexts.app.ReplaceGoBackActions([]);

    public void Execute()
    {
        if (!Host.Current.Keyboard.Pressed(Key.Escape))
            return;
        var focus = Host.Current.Interface.Focus;
        // Whoever types means the line of text, whatever lies behind it.
        if (focus.Current is TextField)
            focus.Leave();
        else if (contexts.game.isHideGameUi && !ModalService.Instance.HasAnyModalUi)
            contexts.game.isHideGameUi = false;
        else if (contexts.app.goBackActions.Value is [.., var last])
            last();
        else
            focus.Leave();
    }
}
