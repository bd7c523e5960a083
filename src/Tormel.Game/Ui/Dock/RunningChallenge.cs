using Tormel.Game.Challenges.Levels;

namespace Tormel.Game.Ui.Dock;

/// <summary>Whoever leaves a challenge before its end has lost it.</summary>
public static class RunningChallenge
{
    public static void GiveUp(Contexts contexts)
    {
        var game = contexts.game;
        if (!game.hasLevelType || game.levelType.Value != "Challenge")
            return;
        var challenge = game.GetEntityWithChallengeLevel(
            game.currentLevel.Value,
            game.currentChallengeCategory.Value
        );
        if (challenge == null)
            Log.Error("no Challenge found.. unable to set challenge failed");
        else if (challenge.challengeState.Value != ChallengeState.Completed)
            challenge.ReplaceChallengeState(ChallengeState.Failed);
    }
}
