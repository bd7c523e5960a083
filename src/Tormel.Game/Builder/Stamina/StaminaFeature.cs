namespace Tormel.Game.Builder.Stamina;

/// <summary>What presses of the crate button cost on the board of an event. It comes back with time.</summary>
sealed class StaminaFeature : Feature
{
    public StaminaFeature(Contexts contexts) { }
}
