/*
 * Turns the state of a challenge entity into the texts, picture, reward and button that
 * ChallengeCard, NextChallenge and ChallengesScreen show. StateOf comes first in nearly all of it,
 * since it treats a free Available challenge as Unlocked, so no card asks for a purchase of 0
 * coins. Of gathers the values that ChallengesScreen hands to its live cards; a new value that
 * changes a card's look belongs in it too. The buttons either set a flag on the entity or hand
 * over to ChallengeStart.
 */
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Features.Challenges.Ending;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Playing;
using Tormel.Game.Features.MainTrack;
using Tormel.Game.Features.Progression.ChallengeLives;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Challenges.Choosing;

/// <summary>What the cards of a challenge say, and what the player can do with it.</summary>
static class ChallengeLook
{
    /// <summary>So many challenges call for a new player's first coins.</summary>
    const int FirstOnes = 2;

    /// <summary>All that can change on a card while it is seen.</summary>
    public static (ChallengeState, int, bool) Of(GameEntity challenge) =>
        (
            StateOf(challenge),
            challenge.hasChallengeScore ? challenge.challengeScore.Value : 0,
            ChallengesService.IsChallengeAffordable(challenge.challengeCosts.Value)
        );

    /// <summary>What costs nothing needn't be bought first.</summary>
    public static ChallengeState StateOf(GameEntity challenge) =>
        challenge.challengeState.Value is var state
        && state == ChallengeState.Available
        && challenge.challengeCosts.Value < 1
            ? ChallengeState.Unlocked
            : state;

    public static string PictureOf(GameEntity challenge) =>
        PictureOf(challenge.challengeLevel.Value, challenge.challengeLevel.Category);

    /// <summary>
    /// The key holds both category and level, because the same level number occurs in several
    /// categories. A level without blocks gives an empty pile instead of null.
    /// </summary>
    public static string PictureOf(int level, int category) =>
        PilePicture.Of(
            $"challenge {category} {level}",
            () => CustomLevelProvider.GetChallengeBlocks(level, category) ?? [],
            level
        );

    /// <summary>
    /// Levels count from 0 and are shown from 1, so level 0 is called 1.
    /// </summary>
    public static string NameOf(GameEntity challenge) =>
        Localization.Current.ChallengeGameUiChallengeLevel($"{challenge.challengeLevel.Value + 1}");

    /// <summary>The best result, or what it takes to win.</summary>
    public static string GoalOf(GameEntity challenge)
    {
        var texts = Localization.Current;
        // A completed challenge without a stored score falls through to its goal below.
        if (StateOf(challenge) == ChallengeState.Completed && challenge.hasChallengeScore)
        {
            // The score is read by type: seconds for Time, moves for Moves. The memory text has no
            // number.
            var score = challenge.challengeScore.Value;
            return challenge.challengeType.Value switch
            {
                ChallengeType.Time => texts.ChallengeScreenCompletedScoreTime(Clock(score)),
                ChallengeType.Moves => texts.ChallengeScreenCompletedScoreMoves($"{score}"),
                _ => Localization.KeyChallengeScreenCompletedLabelMemory,
            };
        }
        // Types other than Time and Moves get the memory text. Seconds are cut to whole ones, so
        // 90.7 is shown as the clock text for 90.
        return challenge.challengeType.Value switch
        {
            ChallengeType.Time => texts.ChallengeGoalTime(
                Clock((int)challenge.challengeTime.Value)
            ),
            ChallengeType.Moves => texts.ChallengeGoalMoves(
                $"{ChallengesService.GetMoves(challenge)}"
            ),
            _ => texts.ChallengeGoalMemory(
                $"{Configs.Tormel.MemoryLevelBlockCounts.GetAtIndexWrapped(challenge.challengeLevel.Value)}"
            ),
        };
    }

    /// <summary>Why it can't be bought yet.</summary>
    public static string ReasonOf(GameEntity challenge) =>
        challenge.challengeLevel.Category == ChallengeCategory.Normal
            ? Localization.Current.ChallengeScreenButtonUnavailable(
                $"{challenge.challengeUnlockLevel.Value}"
            )
            : Localization.Current.ChallengeScreenHardButtonUnavailable(
                $"{challenge.challengeLevel.Value + 1}"
            );

    /// <summary>Coins for the next win, behind those that it has brought already.</summary>
    public static Row RewardOf(GameEntity challenge, float size)
    {
        // This is the amount for the next win, from ChallengeReward, and not the stored reward
        // that is shown for a claimed one.
        var next = Coins(ChallengeReward.AmountOf(challenge), isGain: true, size);
        if (!challenge.isChallengeRewardClaimed)
            return next;
        var won = Coins(challenge.challengeReward.Value, size: size);
        // Faded, so that the coins already won stand back behind those still to win.
        won.Alpha = 0.45f;
        return Row(won, next);
    }

    /// <summary>Buys, plays or plays again, as the challenge stands.</summary>
    /// <param name="isMain">The one button on the screen that everybody should see.</param>
    public static UiButton ButtonFor(GameEntity challenge, float textSize, bool isMain)
    {
        // The main button is Sun in any state. Others are Light, except that an unlocked challenge
        // gets Violet.
        var style = isMain ? UiButtonStyle.Sun : UiButtonStyle.Light;
        // An Unavailable challenge would land in the last case and get a button to play again.
        // Callers have to deal with that state first, as ChallengeCard.Of and NextChallenge.WayIn
        // do.
        return StateOf(challenge) switch
        {
            ChallengeState.Available => Buying(challenge, textSize, style),
            ChallengeState.Unlocked => Playing(
                challenge,
                textSize,
                isMain ? style : UiButtonStyle.Violet
            ),
            ChallengeState.Failed => Again(
                Localization.KeyChallengeScreenFailedButton,
                "challenge_retry"
            ),
            _ => Again(Localization.KeyChallengeScreenCompletedButton, "challenge_play_again"),
        };

        UiButton Again(string text, string place)
        {
            // The click handler needs the button that it belongs to, so the variable is declared
            // first and captured. It is set by the time anyone can press.
            UiButton button = null!;
            // The icon shows the price of another try: a heart while lives are on, else a video.
            return button = Button(
                () => ChallengeStart.PlayAgain(button, challenge, place),
                style,
                Icon(LifeService.IsOn ? "heart" : "video", textSize * 1.1f),
                Label(text, textSize)
            );
        }
    }

    static UiButton Playing(GameEntity challenge, float textSize, UiButtonStyle style) =>
        Button(
            () => ChallengeStart.Play(challenge),
            style,
            Label(Localization.KeyChallengeScreenUnlockedButton, textSize)
        );

    static UiButton Buying(GameEntity challenge, float textSize, UiButtonStyle style)
    {
        var price = challenge.challengeCosts.Value;
        // A press only sets the unlock flag on the entity. Neither coins nor state change here.
        var button = Button(
            () => challenge.isChallengeUnlock = true,
            style,
            Label(Localization.KeyChallengeScreenAvailableButton, textSize),
            Coins(price, size: textSize * 0.9f)
        );
        // Worked out once, when the button is built. Of includes the same check, so that a card
        // can be renewed when the player's coins come to suffice.
        button.IsEnabled = ChallengesService.IsChallengeAffordable(price);
        button.WhyNot = static () => Localization.KeyChallengeScreenAvailableTooltip;
        // Only levels 0 and 1 of the normal list bounce, and only while the player can pay for
        // them.
        if (
            button.IsEnabled
            && challenge.challengeLevel
                is { Category: ChallengeCategory.Normal, Value: < FirstOnes }
        )
            button.Add(new UiScaleBounce { ScaleMultiplier = 1.06f, AnimationDuration = 0.8f });
        return button;
    }

    static UiLabel Label(string text, float size) =>
        Text(text, new(size, FontWeight.Black, Tones.Ink));

    static string Clock(int seconds) => TimeText.Clock(TimeSpan.FromSeconds(seconds));
}
