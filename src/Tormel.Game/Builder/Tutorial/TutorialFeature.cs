namespace Tormel.Game.Builder.Tutorial;

/// <summary>The first minutes, learned by doing; and a word about what is new on later boards.</summary>
sealed class TutorialFeature : Feature
{
    public TutorialFeature(Contexts contexts)
    {
        Add(new InitializeTutorialSystem(contexts));
        Add(new CreateTutorialViewSystem(contexts));
        Add(new LateGameTutorialPopupSystem(contexts));
        Add(new TutorialSpawnButtonActivationCostSystem(contexts));
    }
}
