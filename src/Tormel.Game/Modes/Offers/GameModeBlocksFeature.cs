namespace Tormel.Game.Modes.Offers;

/// <summary>Blocks that invite to a mode.</summary>
sealed class GameModeBlocksFeature : Feature
{
    public GameModeBlocksFeature(Contexts contexts) { }
}
