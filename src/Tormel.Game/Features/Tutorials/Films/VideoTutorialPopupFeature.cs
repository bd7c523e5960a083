namespace Tormel.Game.Features.Tutorials.Films;

/// <summary>
/// Films that explain a rule once. A feature arms its film when a level begins and shows it when the blocks are there:
/// <c>VideoTutorialPopupService.Arm(data)</c>, then <c>Show(data)</c>.
/// </summary>
sealed class VideoTutorialPopupFeature : Feature
{
    public VideoTutorialPopupFeature(Contexts contexts)
    {
        Add(new ArmVideoPlayerSystem(contexts));
        Add(new VideoTutorialPopupUserDataSystem(contexts));
        Add(new ShowVideoTutorialPopupSystem(contexts));
    }
}
