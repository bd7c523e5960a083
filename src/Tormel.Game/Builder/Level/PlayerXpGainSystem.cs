using Tormel.Game.Builder.Ads;
using Tormel.Game.Builder.Analytics;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Services.Rating;

namespace Tormel.Game.Builder.Level;

/// <summary>Enough experience lifts the player by a level; what is left over counts for the next one.</summary>
sealed class PlayerXpGainSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.PlayerXp.Added()
    )
{
    protected override void Trigger()
    {
        var builder = contexts.brisquell;
        if (!PlayerLevelService.CanGainXp(contexts))
            return;
        var level = builder.playerLevel.Value;
        var required = Configs.Brisquell.GetXpRequiredToLevelUp(level);
        if (builder.playerXp.Value < required)
            return;
        builder.ReplacePlayerLevel(++level);
        builder.ReplacePlayerXp(builder.playerXp.Value - required);

        var visit = BrisquellService.Instance.Scope;
        visit.After(0.5, Celebrate, unscaled: true);
        visit.After(3, () => AskForThanks(level), unscaled: true);
        BrisquellAdService.ShowLevelUpInterstitial(Configs.BrisquellAds.AdDelayLevelUp);
        Tracking.Instance.TrackPlayerState("level_up");
    }

    void Celebrate()
    {
        contexts.brisquell.CreateEntity().AddRequestUiEffect(UiEffectType.LevelUp);
        Sounds.Play(Configs.BrisquellEffects.LevelUpAudio);
    }

    static void AskForThanks(int level)
    {
        var config = Configs.Brisquell;
        if (
            config.RatePopupLevelStart > 0
            && !AppRatingService.IsAppRated
            && level.IsInIntervalSequence(config.RatePopupLevelStart, config.RatePopupLevelInterval)
        )
            AppRatingService.RateOrganically("level_complete", static () => { });
    }
}
