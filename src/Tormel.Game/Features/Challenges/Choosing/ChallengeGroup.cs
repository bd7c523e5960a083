using Tormel.Game.Features.Challenges.Levels;

namespace Tormel.Game.Features.Challenges.Choosing;

/// <summary>Some challenges of a list that follow one another.</summary>
/// <param name="First">The place of the first one in the list, from 0.</param>
public sealed record ChallengeGroup(int First, GameEntity[] Challenges)
{
    public static ChallengeGroup[] Of(int category)
    {
        var size = Math.Max(1, Configs.Challenge.ChallengeDivisionSize);
        return
        [
            .. ChallengesService
                .GetChallenges(category)
                .Chunk(size)
                .Select((challenges, i) => new ChallengeGroup(i * size, challenges)),
        ];
    }

    public string Name =>
        Localization.Current.ChallengeGroupVariantGroupLabel(
            $"{First + 1}",
            $"{First + Challenges.Length}"
        );

    public int Completed => Count(ChallengeState.Completed);

    public bool IsOpen => Count(ChallengeState.Unavailable) < Challenges.Length;

    /// <summary>Something in it can be played, or bought now.</summary>
    public bool HasNews =>
        Array.Exists(Challenges, static challenge => challenge.challengeState.Value switch
            {
                ChallengeState.Unlocked or ChallengeState.Failed => true,
                ChallengeState.Available => ChallengesService.IsChallengeAffordable(
                    challenge.challengeCosts.Value
                ),
                _ => false,
            });

    /// <summary>What to play next: something new, else what was lost, else what opens next.</summary>
    public static GameEntity? FindNext(IEnumerable<GameEntity> challenges) =>
        challenges
            .Where(static challenge => challenge.challengeState.Value != ChallengeState.Completed)
            .MinBy(static challenge =>
                challenge.challengeState.Value switch
                {
                    ChallengeState.Available or ChallengeState.Unlocked => 0,
                    ChallengeState.Failed => 1,
                    _ => 2,
                }
            );

    int Count(ChallengeState state) =>
        Challenges.Count(challenge => challenge.challengeState.Value == state);
}
