using Tormel.Game.Builder.Idle;
using Tormel.Game.Builder.Time;

namespace Tormel.Game.Builder.Boosts;

/// <summary>Houses that earn faster for a while.</summary>
sealed class SpeedUpIdleFeature : Feature
{
    readonly BrisquellContext builder;
    readonly Group<BrisquellEntity> houses;

    public SpeedUpIdleFeature(Contexts contexts)
    {
        builder = contexts.brisquell;
        houses = builder.GetGroup(BrisquellMatcher.IdleTimer);
        var config = Configs.BrisquellRewardedVideos;
        var steam = new Helper
        {
            Id = "idle_speedup",
            SavedKey = "Booster.SpeedUpIdle",
            Popup = "Brisquell IdleOfferPopup",
            Picture = "builder/home-4",
            Title = Localization.KeySpeedUpIdlePopupTitle,
            Text = static () => Localization.KeySpeedUpIdlePopupDescription,
            Call = Localization.KeySpeedUpIdlePopupButton,
            AdLocation = "bql_activate_idle_speed",
            Price = config.IdlePurchasePrice,
            Seconds = config.IdleSpeedUpDuration,
            IsOpen = () =>
                config.IsIdleSpeedUpUnlocked(builder.playerLevel.Value) && houses.Count > 0,
        };
        Add(
            new RunHelperSystem(
                contexts,
                steam,
                (total, left) =>
                {
                    builder.ReplaceActivateIdleSpeedBoost(total, left);
                    Hurry(contexts.TotalSeconds);
                },
                builder.RemoveActivateIdleSpeedBoost
            )
        );
        Add(
            new OfferHelperSystem(
                contexts,
                steam,
                BrisquellMatcher.Currency.Added(),
                config.IdleSpeedUpOfferInitialFrequency + 1,
                config.IdleSpeedUpOfferFrequency + 1
            )
            {
                CountsFrames = true,
                WaitsForOthers = true,
            }
        );
    }

    /// <summary>Those that earn already have less to wait. <see cref="IdleObjectLevelConfig"/> shortens the next waits.</summary>
    void Hurry(long now)
    {
        var share = Configs.BrisquellRewardedVideos.IdleSpeedUpAmount;
        foreach (var house in houses)
        {
            var timer = house.idleTimer;
            house.ReplaceIdleTimer(
                timer.Value,
                now + (long)(share * (timer.NextCollectable - now)),
                timer.Level
            );
        }
    }
}
