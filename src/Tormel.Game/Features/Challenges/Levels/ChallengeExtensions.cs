namespace Tormel.Game.Features.Challenges.Levels;

public static class ChallengeExtensions
{
    /// <summary>Notes a loss. Who has won it before has still won it.</summary>
    public static void Lose(this GameEntity challenge)
    {
        if (challenge.challengeState.Value != ChallengeState.Completed)
            challenge.ReplaceChallengeState(ChallengeState.Failed);
    }
}
