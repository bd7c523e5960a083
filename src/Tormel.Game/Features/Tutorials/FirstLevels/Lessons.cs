namespace Tormel.Game.Features.Tutorials.FirstLevels;

/// <summary>What the hand shows; the values of <see cref="TutorialStepComponent"/>.</summary>
static class Lessons
{
    public const int Tap = 0;
    public const int Turn = 1;
    public const int Turned = -1;
}
