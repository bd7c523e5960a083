namespace Tormel.Game.Challenges.Daily;

/// <summary>A level for each day of the calendar.</summary>
sealed class DailyChallengeFeature : Feature
{
    public DailyChallengeFeature(Contexts contexts) { }
}
