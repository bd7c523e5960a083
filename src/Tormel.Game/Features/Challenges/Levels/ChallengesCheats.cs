using Tormel.Game.Base.Developer;

namespace Tormel.Game.Features.Challenges.Levels;

/// <summary>Opens challenges that the player hasn't come to yet.</summary>
public sealed class ChallengesCheats : ICorvaneDebugOption
{
    static IEnumerable<GameEntity> Challenges => ChallengesService.GetChallenges().GetEntities();

    /// <summary>Marks so many of the first normal challenges as won, at least one.</summary>
    public int ChallengesCompleted
    {
        get => 0;
        set =>
            Raise(
                ChallengeState.Completed,
                ChallengesService.GetChallenges(ChallengeCategory.Normal).Take(Math.Max(value, 1))
            );
    }

    public void AllChallengesAvailable() => Raise(ChallengeState.Available, Challenges);

    public void AllChallengesUnlocked() => Raise(ChallengeState.Unlocked, Challenges);

    /// <summary>Wins all normal ones, which opens their twins.</summary>
    public void AllHardChallengesAvailable()
    {
        AllChallengesUnlocked();
        Raise(ChallengeState.Completed, ChallengesService.GetChallenges(ChallengeCategory.Normal));
    }

    static void Raise(ChallengeState state, IEnumerable<GameEntity> challenges)
    {
        foreach (var challenge in challenges)
            if (challenge.challengeState.Value < state)
                challenge.ReplaceChallengeState(state);
    }
}
