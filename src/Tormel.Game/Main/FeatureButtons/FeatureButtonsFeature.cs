namespace Tormel.Game.Main.FeatureButtons;

/// <summary>The ways into the rest of the game.</summary>
sealed class FeatureButtonsFeature : Feature
{
    public FeatureButtonsFeature(Contexts contexts)
    {
        Add(new ShowPlacesSystem(contexts));
        Add(new TakeTurnsSystem(contexts));
    }

    sealed class ShowPlacesSystem(Contexts contexts) : IInitializeSystem
    {
        public void Initialize() => contexts.game.Show<PlacesView>();
    }
}
