using Tormel.Game.Features.Challenges.Levels;

namespace Tormel.Game.Features.Challenges.Memory;

/// <summary>What others ask about memory challenges.</summary>
public static class MemoryService
{
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>Blocks that were remembered in the sequences before this one.</summary>
    public static int ClearedMemorySteps =>
        Game.hasClearedMemorySteps ? Game.clearedMemorySteps.Value : 0;

    public static bool IsMemoryChallenge =>
        ChallengesService.IsPlaying
        && ChallengesService.CurrentCategory == ChallengeCategory.Memory;

    /// <summary>The same number has another colour in each level and each sequence.</summary>
    public static Color GetMemoryColor(int step) =>
        Configs.Tormel.MemoryColors.GetAtIndexWrapped(
            step + LevelService.CurrentLevel + ClearedMemorySteps
        );

    /// <summary>The wrong block leaves, and what remains gets new numbers.</summary>
    public static void ForgiveWrongGuess()
    {
        if (Game.wrongMemoryGuessEntity is { } wrong)
        {
            wrong.isWrongMemoryGuess = false;
            wrong.isDestroyed = true;
        }
        foreach (var block in Game.GetGroup(GameMatcher.MemoryStep).GetEntities())
            block.ReplaceMemoryStep(MemorySequence.None);
        Game.isMemoryOrderHidden = true;
        Game.ReplaceNextMemoryStep(MemorySequence.None);
    }
}
