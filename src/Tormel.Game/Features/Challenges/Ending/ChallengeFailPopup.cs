using Tormel.Game.Blocks;
using Tormel.Game.Features.Challenges.Bonus;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Memory;
using Tormel.Game.Features.Challenges.Playing;

namespace Tormel.Game.Features.Challenges.Ending;

/// <summary>A challenge is lost: a short break helps it on, else it begins again or the player goes back to the list.</summary>
[ViewAsset("Tormel ChallengeFailPopup")]
public sealed class ChallengeFailPopup : LostChallengePopup
{
    const string Break = "challenge_fail_retry";

    static ITormelConfig Config => Configs.Tormel;

    protected override void Build()
    {
        var (text, place, help) = ChallengeBonusService.IsOpenAfterFail ? Help : default;
        var beginsAgain = Config.BottomRetryOnChallengeFail;
        // Another try is all that is left to offer, unless the lower button has it already.
        if (help == null && !beginsAgain)
            (text, place, help) = (Localization.KeyChallengeFailPopupRetry, Break, PlayAgain);
        Lost(
            ChallengesService.CurrentType,
            beginsAgain ? PlayAgain : RunningChallenge.Leave,
            beginsAgain
                ? Localization.KeyChallengeFailPopupRetry
                : Localization.KeyChallengeFailPopupContinue,
            help,
            text,
            new(place, "")
        );
        if (beginsAgain)
            CloseButton();
    }

    /// <summary>What a break brings in this kind of challenge, if anything.</summary>
    static (string Text, string Place, Action? Act) Help =>
        ChallengesService.CurrentCategory switch
        {
            ChallengeCategory.Normal when Config.BonusFailScreenMoves is >= 1 and var moves => (
                Localization.Current.ChallengeBonusMovesButtonLabel($"{moves}"),
                Break + "_bonusmoves",
                () => Take(() => ChallengeBonusService.AddMoves(moves))
            ),
            ChallengeCategory.Timed when Config.BonusFailScreenTimeSeconds is >= 1 and var time => (
                Localization.Current.ChallengeBonusTimeButtonLabel($"{time}"),
                Break + "_bonustime",
                () => Take(() => ChallengeBonusService.AddTime(time))
            ),
            ChallengeCategory.Memory when Config.BonusFailScreenMemoryRevive => (
                Localization.KeyChallengeBonusMemoryButtonLabel,
                Break + "_bonusrevive",
                () => Take(MemoryService.ForgiveWrongGuess)
            ),
            _ => default,
        };

    static void Take(Action help)
    {
        GoOn();
        help();
        ChallengeBonusService.Count();
    }
}
