namespace Tormel.Game.Features.Challenges.Bonus;

/// <summary>Help within a challenge: more moves, more time, another look.</summary>
sealed class ChallengeBonusFeature : Feature
{
    public ChallengeBonusFeature(Contexts contexts)
    {
        var game = contexts.game;
        Add(game.On(GameMatcher.CurrentLevel.Added(), _ => game.ReplaceBonusUsedCount(0)));
    }
}
