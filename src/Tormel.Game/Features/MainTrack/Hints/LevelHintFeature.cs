namespace Tormel.Game.Features.MainTrack.Hints;

/// <summary>A hint belongs to the level for which it was taken, and is remembered until the player leaves that level.</summary>
sealed class LevelHintFeature : Feature
{
    public LevelHintFeature(Contexts contexts)
    {
        Add(new RemoveLevelHintSystem(contexts));
        Add(new ShowHelpSystem(contexts));
        Add(new ShowHintSystem(contexts));
    }

    sealed class ShowHelpSystem(Contexts contexts) : IInitializeSystem
    {
        public void Initialize() => contexts.game.Show<BottomUiView>();
    }
}
