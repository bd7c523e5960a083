using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Main.Dock;

/// <summary>When the slots of the dock show a badge.</summary>
sealed class DockNews : IAnyCurrencyBalanceChangedListener
{
    static bool isSkinAffordable;

    static DockNews() => Statics.OnReset(static () => isSkinAffordable = false);

    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>Something to wear that was never looked at, or coins for the next skin.</summary>
    public static bool OfSkins =>
        isSkinAffordable || Game.GetGroup(GameMatcher.UnseenThemes).Count > 0;

    /// <summary>
    /// Coins for a challenge. New players are only told of the first ones. Asked for all the time, so it leaves no garbage.
    /// </summary>
    public static bool OfChallenges
    {
        get
        {
            var coins = CurrencyService.GetGoldCurrencyBalance();
            var (done, early, late) = (0, false, false);
            var preview = Configs.Challenge.PreviewLevels;
            foreach (var challenge in ChallengesService.GetChallenges())
            {
                var (level, category) = (
                    challenge.challengeLevel.Value,
                    challenge.challengeLevel.Category
                );
                var state = challenge.challengeState.Value;
                if (state == ChallengeState.Completed && category == ChallengeCategory.Normal)
                    done++;
                if (state != ChallengeState.Available || challenge.challengeCosts.Value > coins)
                    continue;
                early |= level < preview;
                late |= level >= preview;
            }
            return early || late && done >= preview;
        }
    }

    /// <summary>It was never played, and isn't being played for the first time.</summary>
    public static bool OfEndless =>
        !MenuBottomBarView.IsEndless
        && (!Game.hasEndlessClearedBlocks || Game.endlessClearedBlocks.Value < 1);

    public void OnAnyCurrencyBalanceChanged(GameEntity entity, string currencyId, int amount)
    {
        if (currencyId == CurrencyService.GoldCurrencyId)
            isSkinAffordable = SkinService
                .GetSkinTypes()
                .Any(type =>
                    SkinService.GetLockedSkins(type, SkinUnlockType.Money).Length > 0
                    && Game.GetEntityWithSkinCost(type) is { } price
                    && price.skinCost.Value <= amount
                );
    }
}
