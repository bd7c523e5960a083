using Tormel.Game.Features.Challenges.Daily;
using Tormel.Game.Features.Challenges.Levels;

namespace Tormel.Game.Features.Challenges.Playing;

/// <summary>The ways out of a challenge, and of whatever else is played beside the main track.</summary>
public static class RunningChallenge
{
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>Whoever leaves a challenge before its end has lost it. Does nothing in other levels.</summary>
    public static void GiveUp(Contexts contexts)
    {
        if (!ChallengesService.IsPlaying)
            return;
        contexts.game.ReplaceEndedChallengeCategory(ChallengesService.CurrentCategory);
        if (ChallengesService.Current is { } challenge)
        {
            challenge.TrackEnd("exit");
            challenge.Lose();
        }
        else
            Log.Error("no Challenge found.. unable to set challenge failed");
    }

    /// <summary>Back to the main track, whatever is being played.</summary>
    public static void GoHome()
    {
        GiveUp(Contexts.sharedInstance);
        ModalService.Instance.LeavePopups();
        LevelService.StartCurrentLevel();
        Game.ReplaceGameUiBlockers([]);
    }

    /// <summary>Back to the list from which the challenge was chosen, with the main track behind it.</summary>
    public static void Leave()
    {
        var category = ChallengesService.CurrentCategory;
        Game.ReplaceEndedChallengeCategory(category);
        Game.ReplaceCurrentChallengeCategory(category);
        ModalService.Instance.CloseAllScreens();
        ModalService.Instance.CloseAllPopups();
        LevelService.StartCurrentLevel();
        if (category == ChallengeCategory.DailyChallenges)
            Game.Open<DailyChallengesScreenView>();
        else if (category != ChallengeCategory.Event)
            OpenList();
    }

    static void OpenList()
    {
        if (Configs.Tormel.BottomMenuBarActive)
            Game.CreateGamePopup("Tormel ChallengesScreenNewUI");
        else
            Game.CreateGameScreen("Tormel ChallengesScreen");
    }
}
