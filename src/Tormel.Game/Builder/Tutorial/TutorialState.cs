namespace Tormel.Game.Builder.Tutorial;

/// <summary>What the player learns next.</summary>
public enum TutorialState
{
    Button = 1,
    Crates = 2,
    Stacks = 4,
    Future = 8,
}
