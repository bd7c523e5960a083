namespace Tormel.Game.Builder.Level;

/// <summary>Full stacks bring experience, and experience lifts clouds.</summary>
sealed class PlayerLevelFeature : Feature
{
    public PlayerLevelFeature(Contexts contexts)
    {
        Add(new InitializePlayerLevelSystem(contexts));
        Add(new PlayerXpGainSystem(contexts));
    }
}
