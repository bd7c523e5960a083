using Tormel.Game.Challenges.Levels;
using Tormel.Game.Skins.Collection;

namespace Tormel.Game.Ui.Dock;

/// <summary>When the slots of the dock show a badge.</summary>
sealed class DockNews : IAnyCurrencyBalanceChangedListener
{
    static bool isSkinAffordable;

    static DockNews() => Statics.OnReset(static () => isSkinAffordable = false);

    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>Something to wear that was never looked at, or coins for the next skin.</summary>
    public static bool OfSkins =>
        isSkinAffordable || Game.GetGroup(GameMatcher.UnseenThemes).Count > 0;

    /// <summary>Coins for a challenge. New players are only told of the first ones.</summary>
    public static bool OfChallenges
    {
        get
        {
            var preview = Configs.Challenge.PreviewLevels;
            var showsAll = ChallengesService.GetCompletedNormalChallengesCount() >= preview;
            return ChallengesService
                .GetAffordableChallenges()
                .Any(challenge => showsAll || challenge.challengeLevel.Value < preview);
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
