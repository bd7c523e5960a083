/*
 * Watches the player's xp and raises the level once the xp covers what the current level requires.
 * Trigger does the exchange at once, then leaves the celebration and the hasNewLevel flag to
 * delayed calls on the visit's scope. Initialize registers a board opener that has this flag as
 * its condition and AskForThanks as its action, which clears the flag again.
 */
using Tormel.Game.Base.Rating;
using Tormel.Game.Builder.Ads;
using Tormel.Game.Builder.Analytics;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Entry;

namespace Tormel.Game.Builder.Level;

/// <summary>Enough experience lifts the player by a level; what is left over counts for the next one.</summary>
sealed class PlayerXpGainSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.PlayerXp.Added()
    ),
        IInitializeSystem
{
    bool hasNewLevel;

    public void Initialize() => BoardOpeners.Add(50, () => hasNewLevel, AskForThanks);

    protected override void Trigger()
    {
        var builder = contexts.brisquell;
        if (!PlayerLevelService.CanGainXp(contexts))
            return;
        var level = builder.playerLevel.Value;
        // Read before the level goes up, because the price of the old level is what gets
        // subtracted below. With 25 xp and 10 required, 15 remain.
        var required = Configs.Brisquell.GetXpRequiredToLevelUp(level);
        if (builder.playerXp.Value < required)
            return;
        builder.ReplacePlayerLevel(++level);
        // This replaces the watched component, so a remainder that covers the next level too can
        // set off another Trigger.
        builder.ReplacePlayerXp(builder.playerXp.Value - required);

        var visit = BrisquellService.Instance.Scope;
        visit.After(0.5, Celebrate, unscaled: true);
        visit.After(3, () => hasNewLevel = true, unscaled: true);
        BrisquellAdService.ShowLevelUpInterstitial(Configs.BrisquellAds.AdDelayLevelUp);
        Tracking.Instance.TrackPlayerState("level_up");
    }

    void Celebrate()
    {
        contexts.brisquell.CreateEntity().AddRequestUiEffect(UiEffectType.LevelUp);
        Sounds.Play(Configs.BrisquellEffects.LevelUpAudio);
    }

    void AskForThanks()
    {
        // Cleared before the conditions are checked, so one level-up asks at most once, even when
        // no popup is due.
        hasNewLevel = false;
        var config = Configs.Brisquell;
        if (
            config.RatePopupLevelStart > 0
            && !AppRatingService.IsAppRated
            && contexts.brisquell.playerLevel.Value.IsInIntervalSequence(
                config.RatePopupLevelStart,
                config.RatePopupLevelInterval
            )
        )
            AppRatingService.RateOrganically("level_complete", static () => { });
    }
}
