using Tormel.Game.Blocks.Levels.Openers;

namespace Tormel.Game.Features.Tutorials.Films;

/// <summary>Shows a rule's film once, on the first level that has what it explains.</summary>
sealed class ExplainRuleSystem(Func<VideoTutorialData?> film, Func<bool> isInLevel)
    : IInitializeSystem
{
    public void Initialize() =>
        LevelOpeners.Add(
            order: 10,
            canOpen: () =>
                film() is { } one
                && !VideoTutorialPopupService.IsTutorialSeen(one.VideoTutorialKey)
                && isInLevel(),
            open: () =>
            {
                VideoTutorialPopupService.Arm(film()!);
                VideoTutorialPopupService.Show(film()!);
            }
        );
}
