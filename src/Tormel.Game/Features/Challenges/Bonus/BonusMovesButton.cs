/*
 * Offers extra moves while a challenge is being played and few are left. The button is built once
 * and hidden; Watching compares it with IsOffered on each update and calls Show only when the two
 * differ. A press goes through Ask to RewardOffer, whose callback adds the moves and counts the
 * use.
 */
using Tormel.Game.Blocks;
using Tormel.Game.Features.Challenges.Levels;

namespace Tormel.Game.Features.Challenges.Bonus;

/// <summary>Comes up at the foot of a challenge when its moves run short, and brings more for a short break.</summary>
sealed class BonusMovesButton : Element
{
    const float PopTime = 0.4f;

    readonly UiButton button;

    static GameContext Game => Contexts.sharedInstance.game;

    static ITormelConfig Config => Configs.Tormel;

    /// <summary>
    /// A threshold of 0 or less turns the offer off. With a threshold of 5 it holds from 5 moves
    /// left down to 0, until the level is marked failed.
    /// </summary>
    static bool IsOffered =>
        ChallengesService.IsPlaying
        && Game
            is {
                hasChallengeRemainingMoves: true,
                isLevelComplete: false,
                isLevelCompleteRequested: false,
                isLevelFailed: false
            }
        && Config.BonusButtonAtRemainingMoves > 0
        && Game.challengeRemainingMoves.Value <= Config.BonusButtonAtRemainingMoves
        && ChallengeBonusService.IsOpenInLevel;

    public BonusMovesButton()
        : base("bonus moves")
    {
        SizeDelta = new(520, 140);
        button = Kit.Button(
            Ask,
            UiButtonStyle.Sun,
            Kit.Icon("video", 64),
            Kit.Text(
                Localization.Current.ChallengeBonusMovesButtonLabel($"{Config.BonusButtonMoves}"),
                new(56, FontWeight.Black, Tones.Ink)
            )
        );
        button.Fill();
        button.Active = false;
        this.Put(button);
        Add(new Watching(this));
    }

    /// <summary>Nobody watches a break for a level that is over.</summary>
    void Ask()
    {
        if (!IsOffered)
            return;
        // The use is counted in the callback only, so asking alone costs nothing of the limit.
        // With 3 moves left and 5 added, 8 remain, and a threshold of 5 hides the button again.
        RewardOffer.Ask(button, new AdCallParameters("Challenge_BonusMovesButton", ""), static () =>
        {
            ChallengeBonusService.AddMoves(Config.BonusButtonMoves);
            ChallengeBonusService.Count();
        });
    }

    void Show(bool isOffered)
    {
        button.Active = isOffered;
        if (isOffered)
            Timeline
                .In(Host.Current.Scope)
                .Then(Tweens.PunchScale(button, new(0.2f, 0.2f, 0), PopTime, 0, 0));
    }

    sealed class Watching(BonusMovesButton owner) : Behaviour
    {
        protected override void OnUpdate()
        {
            // Without this comparison the pop would start anew on each update.
            if (owner.button.Active != IsOffered)
                owner.Show(IsOffered);
        }
    }
}
