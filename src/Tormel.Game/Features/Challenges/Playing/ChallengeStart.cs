using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Progression.ChallengeLives;

namespace Tormel.Game.Features.Challenges.Playing;

/// <summary>
/// The way into a challenge, from wherever it is chosen: the screen is covered, and the level begins behind that.
/// </summary>
public static class ChallengeStart
{
    static readonly Matcher<GameEntity> covers = GameMatcher
        .AllOf(GameMatcher.Asset)
        .NoneOf(GameMatcher.Destroyed);

    static Contexts Contexts => Contexts.sharedInstance;

    /// <summary>One was chosen a moment ago; further presses don't count.</summary>
    public static bool IsOnItsWay =>
        Contexts.game.GetGroup(covers).Any(static entity => entity.asset.Value == Cover);

    static string Cover => ViewAssets.NameOf<ChallengeFadeView>();

    public static void Play(GameEntity challenge) =>
        Play(challenge.challengeLevel.Value, challenge.challengeLevel.Category);

    public static void Play(int level, int category)
    {
        if (IsOnItsWay)
            return;
        Contexts.game.Show<ChallengeFadeView>();
        Host.Current.Scope.After(
            ChallengeFadeView.FadeTime,
            () =>
            {
                Contexts.game.ReplaceCurrentChallengeCategory(category);
                Contexts.game.CreateEntity().AddStartChallenge(level);
                HideScreens();
                ModalService.Instance.CloseAllScreens();
                Contexts.gameState.isPause = false;
            },
            slot: "challenge",
            unscaled: true
        );
    }

    /// <summary>Nobody needs to see them leave: the new level is there when the cover lifts.</summary>
    static void HideScreens()
    {
        foreach (var modal in Contexts.game.GetGroup(GameMatcher.ModalCategory))
            if (modal.hasView)
                modal.view.Value.Node.Active = false;
    }

    /// <summary>Another try costs a life, or a short break where there are no lives.</summary>
    /// <param name="place">"challenge_play_again" or "challenge_retry".</param>
    public static void PlayAgain(Element button, GameEntity challenge, string place)
    {
        if (IsOnItsWay)
            return;
        if (!LifeService.IsOn)
            RewardOffer.Ask(button, new AdCallParameters("challenge", place), () =>
                Play(challenge)
            );
        else if (LifeService.TryUse())
            Play(challenge);
        else
            Contexts.game.Open<LifeStorePopup>();
    }

    /// <summary>The same challenge from its beginning, at once.</summary>
    public static void Restart()
    {
        Contexts.game.ReplaceCurrentChallengeCategory(ChallengesService.CurrentCategory);
        var request = Contexts.game.CreateEntity();
        request.AddStartLevelLocation("challenge");
        request.AddStartChallenge(LevelService.CurrentLevel);
    }
}
