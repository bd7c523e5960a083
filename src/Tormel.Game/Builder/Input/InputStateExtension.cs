namespace Tormel.Game.Builder.Input;

public static class InputStateExtension
{
    extension(BrisquellContext builder)
    {
        /// <summary>The finger is on nothing any more.</summary>
        public void Deselect()
        {
            // Taking a flag from the context would destroy the thing that has it.
            if (builder.inputSelectedEntity is { } selected)
                selected.isInputSelected = false;
        }
    }

    extension(Contexts contexts)
    {
        /// <summary>Whether the board takes this kind of touch now.</summary>
        public bool Allows(InputState kind) =>
            contexts.input is { hasBrisquellInputState: true } input
            && (input.brisquellInputState.Value & kind) != 0;
    }
}
