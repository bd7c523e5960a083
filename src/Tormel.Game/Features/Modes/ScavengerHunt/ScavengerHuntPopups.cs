using Tormel.Game.Features.Tutorials.Films;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Modes.ScavengerHunt;

/// <summary>Invites the player to a hunt. Refusing costs nothing.</summary>
[ViewAsset("ScavengerHuntIntroPopup")]
public sealed class ScavengerHuntIntroPopup : SimplePopup
{
    static VideoTutorialData Film => Configs.ScavengerHunt.VideoTutorialData;

    protected override void Build()
    {
        VideoTutorialPopupService.SpawnVideoPlayer(Film);
        VideoTutorialPopupService.RestartVideo(Film.VideoTutorialKey);
        var player = Contexts
            .game.GetEntityWithVideoTutorialVideoPlayer(Film.VideoTutorialKey)!
            .videoTutorialVideoPlayer.VideoPlayer;
        Add(
            Title(player.Film.Title),
            new FilmView(player),
            Copy(player.Film.Text),
            MainAnswer(Localization.KeyAnswerPlay, ScavengerHuntService.Begin),
            Answer(Localization.KeyAnswerNotNow)
        );
    }

    public override void OnDestroyed(GameEntity entity)
    {
        VideoTutorialPopupService.RemoveVideo(Film.VideoTutorialKey);
        base.OnDestroyed(entity);
    }
}

/// <summary>Time is up: a short break brings some more, or the hunt is over.</summary>
[ViewAsset("ScavengerHuntFailPopup")]
public sealed class ScavengerHuntFailPopup : Popup
{
    bool hasMoreTime;

    protected override void Build()
    {
        hasMoreTime = false;
        var config = Configs.ScavengerHunt;
        Add(
            Emblem("clock"),
            Heading(
                Title(Localization.KeyScavengerHuntFailPopupHuntOver),
                Subtitle(Localization.KeyScavengerHuntFailPopupSubTitle)
            ),
            BreakButton(
                Localization.Current.ScavengerHuntFailPopupSeconds(
                    $"{config.RewardedVideoAwardedSeconds}"
                ),
                more =>
                    RewardOffer.Ask(
                        more,
                        new AdCallParameters("scavengerhunt", "scavengerhunt_extra_time"),
                        GoOnHunting
                    )
            ),
            At(
                config.ContinueButtonShowDelay,
                WayBack = Button(
                        Localization.KeyScavengerHuntFailPopupContinue,
                        StopHunting,
                        UiButtonStyle.Light
                    )
                    .Sized(720, 140)
            )
        );
    }

    void GoOnHunting()
    {
        hasMoreTime = true;
        ScavengerHuntService.AddTime();
        Close();
    }

    void StopHunting() =>
        AdService.Instance.ShowInterstitial(
            new AdCallParameters("scavengerhunt", "scavengerhunt_fail"),
            _ => Close()
        );

    public override void OnDestroyed(GameEntity entity)
    {
        if (!hasMoreTime)
            ScavengerHuntService.End();
        base.OnDestroyed(entity);
    }
}

/// <summary>Everything was found in time.</summary>
[ViewAsset("ScavengerHuntCompletePopup")]
public sealed class ScavengerHuntCompletePopup : RewardPopup
{
    protected override void Build()
    {
        var coins = Grants.Owed(ScavengerHuntService.Place);
        Figure("mascot");
        Celebrate();
        ShowCoins();
        Add(
            Title(Localization.KeyScavengerHuntWinPopupScavengerHuntComplete),
            Reward(Coins(coins, isGain: true)).Wide(784)
        );
        AddMultiplier(
            coins,
            new("coin_multiplier", "scavengerhunt_coin_mulitplier", "scavengerhunt_end")
        );
    }

    protected override void Pay(int times)
    {
        Grants.Pay(ScavengerHuntService.Place, Card.ScreenRect.Center, times: times);
    }
}
