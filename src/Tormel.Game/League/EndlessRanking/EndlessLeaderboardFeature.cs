namespace Tormel.Game.League.EndlessRanking;

/// <summary>The all-time list of the endless mode.</summary>
sealed class EndlessLeaderboardFeature : Feature
{
    public EndlessLeaderboardFeature(Contexts contexts) { }
}
