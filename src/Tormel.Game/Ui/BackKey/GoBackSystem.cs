using Tormel.Engine.Input;

namespace Tormel.Game.Ui.BackKey;

/// <summary>Escape does what the last view that asked for it wants, and nothing else.</summary>
public sealed class GoBackSystem(Contexts contexts) : IInitializeSystem, IExecuteSystem
{
    public void Initialize() => contexts.app.ReplaceGoBackActions([]);

    public void Execute()
    {
        if (!Host.Current.Keyboard.Pressed(Key.Escape))
            return;
        if (contexts.app.goBackActions.Value is [.., var last])
            last();
        else
            Host.Current.Interface.Focus.Leave();
    }
}
