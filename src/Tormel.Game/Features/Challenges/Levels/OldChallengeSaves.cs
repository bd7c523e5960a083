/*
 * Builds a record from the old separate keys. ChallengeSavesFeature calls it when a number has no
 * record, and stores the result, so the old keys are not needed again for that number. The
 * spellings follow no single pattern and must stay as they are.
 */
namespace Tormel.Game.Features.Challenges.Levels;

/// <summary>The first versions had a key for each value of a challenge. They are read where there is no record yet.</summary>
static class OldChallengeSaves
{
    static IStore Store => Host.Current.Store;

    public static PlayerChallengeSave Read(int level) =>
        new()
        {
            RewardClaimed = Int($"Challenge.{level}.RewardClaimed"),
            Score = Int($"Challenge.{level}.Score"),
            State = State($"Challenge.{level}.State"),
            MetaData = Store.GetString($"Tormel.Level.Challenge.{level}.MetaData"),
            HardMoveScore = Int($"Challenge.Hard.Move.{level}.Score"),
            HardTimeScore = Int($"Challenge.Hard.Time.{level}.Score"),
            HardState = State($"HardChallenge.{level}.State"),
            MemoryState = State($"SimonSaysChallenge.{level}.State"),
            MemoryScore = Int($"Challenge.Memory.{level}.Score"),
            TimedState = State($"TimedChallenge.{level}.State"),
            TimedScore = Int($"Challenge.Timed.{level}.Score"),
        };

    /// <summary>
    /// Puts the common prefix before the key, as in "Tormel.Challenge.3.State". MetaData is read
    /// without this helper and so spells the prefix out.
    /// </summary>
    static int Int(string key) => Store.GetInt($"Tormel.{key}");

    /// <summary>
    /// The number is cast unchecked, so 4 becomes Completed only while ChallengeState keeps its
    /// numbering.
    /// </summary>
    static ChallengeState State(string key) => (ChallengeState)Int(key);
}
