namespace Tormel.Game.Features.Challenges.Levels;

/// <summary>Builds the levels of challenges, which are counted from 0 in each category.</summary>
public interface IChallengeLevelProvider
{
    /// <summary>Says what a challenge is about, and adds those of the other categories with the same number.</summary>
    void InitializeChallenge(GameEntity entity, int level);

    /// <summary>Builds a challenge of the current category.</summary>
    void CreateChallenge(int level);
}
