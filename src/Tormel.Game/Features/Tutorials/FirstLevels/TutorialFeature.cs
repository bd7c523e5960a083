namespace Tormel.Game.Features.Tutorials.FirstLevels;

/// <summary>A hand shows on the first levels what can be done, without a word.</summary>
sealed class TutorialFeature : Feature
{
    public TutorialFeature(Contexts contexts) => Add(new TutorialSystem(contexts));
}
