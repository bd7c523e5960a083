/*
 * Holds the progress of the normal, hard, timed and memory challenges with one number side by
 * side. ChallengeSavesFeature reads and changes it by category through the methods below, which
 * choose the property that belongs to the category. Changes stay in memory until the record is
 * handed to ChallengesService.SaveChallengeData. Renaming a JSON name would cut off what players
 * have already saved under it.
 */
using System.Text.Json.Serialization;

namespace Tormel.Game.Features.Challenges.Levels;

/// <summary>What is saved of the challenges that share a number: one record, as JSON with these names.</summary>
public sealed class PlayerChallengeSave
{
    /// <summary>1 once the normal challenge has paid. Its twins have paid when they are completed.</summary>
    [JsonPropertyName("rewardClaimed")]
    public int RewardClaimed { get; set; }

    /// <summary>
    /// Also serves every category that has no score property of its own in GetChallengeScore.
    /// </summary>
    [JsonPropertyName("score")]
    public int Score { get; set; }

    [JsonPropertyName("state")]
    public ChallengeState State { get; set; }

    /// <summary>JSON of the last attempt.</summary>
    [JsonPropertyName("metaData")]
    public string? MetaData { get; set; }

    /// <summary>
    /// This and HardTimeScore are set directly by ChallengeSavesFeature and not through
    /// SetChallengeScore, which takes a single number.
    /// </summary>
    [JsonPropertyName("hardMoveScore")]
    public int HardMoveScore { get; set; }

    [JsonPropertyName("hardTimeScore")]
    public int HardTimeScore { get; set; }

    [JsonPropertyName("hardState")]
    public ChallengeState HardState { get; set; }

    [JsonPropertyName("memoryState")]
    public ChallengeState MemoryState { get; set; }

    [JsonPropertyName("memoryScore")]
    public int MemoryScore { get; set; }

    [JsonPropertyName("timedState")]
    public ChallengeState TimedState { get; set; }

    [JsonPropertyName("timedScore")]
    public int TimedScore { get; set; }

    /// <summary>
    /// A category without a case falls back to State, the normal challenge's. HasPaid relies on
    /// this choice for the twins: a timed challenge has paid when TimedState is Completed.
    /// </summary>
    public ChallengeState GetChallengeState(int category) =>
        category switch
        {
            ChallengeCategory.Hard => HardState,
            ChallengeCategory.Timed => TimedState,
            ChallengeCategory.Memory => MemoryState,
            _ => State,
        };

    /// <summary>
    /// The cases must match those of GetChallengeState. Otherwise a state would be written to one
    /// property and compared with another, and the check for changes in ChallengeSavesFeature would
    /// go wrong.
    /// </summary>
    public void SetChallengeState(ChallengeState state, int category)
    {
        switch (category)
        {
            case ChallengeCategory.Hard:
                HardState = state;
                break;
            case ChallengeCategory.Timed:
                TimedState = state;
                break;
            case ChallengeCategory.Memory:
                MemoryState = state;
                break;
            default:
                State = state;
                break;
        }
    }

    /// <summary>
    /// There is no case for Hard, so it reads Score, while its moves and time have their own two
    /// properties.
    /// </summary>
    public int GetChallengeScore(int category) =>
        category switch
        {
            ChallengeCategory.Timed => TimedScore,
            ChallengeCategory.Memory => MemoryScore,
            _ => Score,
        };

    /// <summary>
    /// Stores the score as given, even if it is lower than the one before; keeping the best is up
    /// to the caller. The cases pair with those of GetChallengeScore.
    /// </summary>
    public void SetChallengeScore(int score, int category)
    {
        switch (category)
        {
            case ChallengeCategory.Timed:
                TimedScore = score;
                break;
            case ChallengeCategory.Memory:
                MemoryScore = score;
                break;
            default:
                Score = score;
                break;
        }
    }

    /// <summary>The next win of this challenge pays half.</summary>
    public bool HasPaid(int category) =>
        category == ChallengeCategory.Normal
            ? RewardClaimed == 1
            : GetChallengeState(category) == ChallengeState.Completed;
}
