namespace Tormel.Game.Blocks.Taps;

sealed class HandlePlayerInputSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        var pointer = Host.Current.Pointer;
        if (pointer.Down)
            contexts.input.ReplaceInputDown(pointer.Position);
        else if (pointer.Up)
            contexts.input.ReplaceInputUp(pointer.Position);
        else if (pointer.Held)
            contexts.input.ReplaceInputPressed(pointer.Position);
    }
}
