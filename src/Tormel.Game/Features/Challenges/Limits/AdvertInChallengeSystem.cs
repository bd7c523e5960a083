/*
 * Asks for an interstitial whenever the remaining moves of a challenge are written, provided that
 * the setting, the kind of challenge, the blocks left and the time since the last advert all allow
 * it.
 */
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Challenges.Levels;

namespace Tormel.Game.Features.Challenges.Limits;

/// <summary>In a long challenge an advert may come between two moves. It is off.</summary>
sealed class AdvertInChallengeSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.ChallengeRemainingMoves.Added())
{
    const int FewestBlocks = 3;

    protected override void Execute(List<GameEntity> entities)
    {
        var seconds = Configs.Tormel.NormalChallengeInterstitialBreakTimer;
        var ads = AdService.Instance;
        // A timer below 1 switches the break off. At 90, the last interstitial must lie more than
        // 90 seconds back.
        if (
            seconds >= 1
            && !Configs.TormelLevelUp.EnableNormalLevelUp
            && ChallengesService.IsPlaying
            && ChallengesService.CurrentCategory == ChallengeCategory.Normal
            && BlockService.BlockGroup.Count >= FewestBlocks
            && (Host.Current.Clock.UtcNow - ads.LastInterstitialTime).TotalSeconds > seconds
        )
            ads.ShowInterstitial(new AdCallParameters("challenge_inter_break", ""));
    }
}
