namespace Tormel.Game.Challenges.DailyRace;

/// <summary>A race of one day against players made of code.</summary>
sealed class DailyRaceCustomFeature : Feature
{
    public DailyRaceCustomFeature(Contexts contexts) { }
}
