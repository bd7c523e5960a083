namespace Tormel.Game.Builder.Input;

public static class InputStateExtension
{
    extension(Contexts contexts)
    {
        /// <summary>Whether the board takes this kind of touch now.</summary>
        public bool Allows(InputState kind) =>
            contexts.input is { hasBrisquellInputState: true } input
            && (input.brisquellInputState.Value & kind) != 0;
    }
}
