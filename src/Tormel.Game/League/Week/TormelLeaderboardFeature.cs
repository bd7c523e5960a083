namespace Tormel.Game.League.Week;

/// <summary>The weekly league with its thousand players.</summary>
sealed class TormelLeaderboardFeature : Feature
{
    public TormelLeaderboardFeature(Contexts contexts) { }
}
