/*
 * Carries challenge progress between the entities and the saved records, of which there is one for
 * each challenge number, shared by its categories. Load copies the records onto the entities, so
 * the entities must exist before it is called. After that, reactions to changed components write
 * back: the four for state, score, hard scores and claimed reward go through Save, which hands the
 * record to a small function that compares, changes and tells whether anything differed.
 * SaveAttempt stands apart, since it follows the level being played and not a challenge entity.
 */
using Tormel.Game.Blocks.Levels.Records;

namespace Tormel.Game.Features.Challenges.Levels;

/// <summary>Finds how far the player is with each challenge, and saves every change at once.</summary>
sealed class ChallengeSavesFeature : Feature
{
    readonly GameContext game;

    public ChallengeSavesFeature(Contexts contexts)
    {
        game = contexts.game;
        Add(game.On(GameMatcher.CurrentLevelMetaData.Added(), SaveAttempt));
        Add(game.On(GameMatcher.ChallengeRewardClaimed.AddedOrRemoved(), SaveClaimed));
        Add(game.On(GameMatcher.ChallengeState.Added(), SaveStates));
        Add(game.On(GameMatcher.ChallengeScore.Added(), SaveScores));
        Add(game.On(GameMatcher.HardChallengeScore.Added(), SaveHardScores));
    }

    public void Load()
    {
        // Challenges of different categories with the same number share a record, so it is looked
        // up once for each number and reused.
        var saves = new Dictionary<int, PlayerChallengeSave>();
        foreach (var challenge in game.GetGroup(GameMatcher.ChallengeLevel).GetEntities())
        {
            if (challenge.isDestroyed || challenge.isChallengeSaveDisabled)
                continue;
            var (level, category) = Identity(challenge);
            if (!saves.TryGetValue(level, out var save))
                saves[level] = save = Find(level);
            // For the twins this is worked out from their saved state, as only the normal
            // challenge has a field for it.
            challenge.isChallengeRewardClaimed = save.HasPaid(category);
            challenge.ReplaceChallengeScore(save.GetChallengeScore(category));
            // Only a hard challenge keeps two results, moves and time, beside the common score.
            if (category == ChallengeCategory.Hard)
                challenge.ReplaceHardChallengeScore(save.HardMoveScore, save.HardTimeScore);
            // Replacing components here also sets off the reactions above. They find the values
            // equal to the record, so loading alone causes no further write.
            challenge.ReplaceChallengeState(save.GetChallengeState(category));
        }
    }

    /// <summary>
    /// Returns the saved record, or builds one from the old keys when there is none.
    /// </summary>
    static PlayerChallengeSave Find(int level)
    {
        if (ChallengesService.GetChallengeSave(level) is { } save)
            return save;
        save = OldChallengeSaves.Read(level);
        // The new record has to be stored at once: Save and SaveAttempt pass over a number that
        // has no record, so later progress would be lost.
        ChallengesService.SaveChallengeData(save, level);
        return save;
    }

    void SaveStates(List<GameEntity> challenges) =>
        Save(challenges, static (save, category, challenge) =>
        {
            // The comparison keeps an unchanged state from being written again, as happens after
            // Load.
            var state = challenge.challengeState.Value;
            if (save.GetChallengeState(category) == state)
                return false;
            save.SetChallengeState(state, category);
            return true;
        });

    void SaveScores(List<GameEntity> challenges) =>
        Save(challenges, static (save, category, challenge) =>
        {
            var score = challenge.challengeScore.Value;
            if (save.GetChallengeScore(category) == score)
                return false;
            save.SetChallengeScore(score, category);
            return true;
        });

    /// <summary>That a twin has paid is told by its state.</summary>
    void SaveClaimed(List<GameEntity> challenges) =>
        Save(challenges, static (save, category, challenge) =>
        {
            // The reaction also runs when the flag is removed, and then 0 is stored.
            var claimed = challenge.isChallengeRewardClaimed ? 1 : 0;
            // Other categories are turned away here, or the flag of a completed twin would mark
            // the normal challenge with the same number as paid.
            if (category != ChallengeCategory.Normal || save.RewardClaimed == claimed)
                return false;
            save.RewardClaimed = claimed;
            return true;
        });

    void SaveHardScores(List<GameEntity> challenges) =>
        Save(challenges, static (save, _, challenge) =>
        {
            var score = challenge.hardChallengeScore;
            // Both numbers are compared together, so a change in either one stores the pair.
            if ((save.HardMoveScore, save.HardTimeScore) == (score.Moves, score.Time))
                return false;
            (save.HardMoveScore, save.HardTimeScore) = (score.Moves, score.Time);
            return true;
        });

    void SaveAttempt(List<GameEntity> entities)
    {
        // Attempts in other kinds of level are ignored, and so is a challenge without a record.
        if (
            !ChallengesService.IsPlaying
            || ChallengesService.GetChallengeSave(LevelService.CurrentLevel) is not { } save
        )
            return;
        var attempt = game.currentLevelMetaData;
        // The text replaces that of the attempt before, whatever the category, because a record
        // has one MetaData. StartChallengeSystem reads it when the challenge begins again.
        save.MetaData = SafeJson.ToText(
            new SavedAttempt
            {
                Level = attempt.Level,
                Type = attempt.Type,
                Data = attempt.Data,
            }
        );
        ChallengesService.SaveChallengeData(save, LevelService.CurrentLevel);
    }

    /// <param name="change">False when the record says so already.</param>
    static void Save(
        List<GameEntity> challenges,
        Func<PlayerChallengeSave, int, GameEntity, bool> change
    )
    {
        // The record is read afresh for each challenge. If the normal and the hard challenge 4
        // change in the same batch, the second starts from what the first has just written and
        // doesn't undo it.
        foreach (var challenge in challenges)
        {
            // Identity reads the challengeLevel component, so entities without one must be left
            // out first.
            if (!challenge.hasChallengeLevel)
                continue;
            var (level, category) = Identity(challenge);
            // The order matters: change alters the record, so it comes last, and its answer
            // decides whether the record is written.
            if (
                !challenge.isChallengeSaveDisabled
                && ChallengesService.GetChallengeSave(level) is { } save
                && change(save, category, challenge)
            )
                ChallengesService.SaveChallengeData(save, level);
        }
    }

    static (int Level, int Category) Identity(GameEntity challenge) =>
        (challenge.challengeLevel.Value, challenge.challengeLevel.Category);
}
