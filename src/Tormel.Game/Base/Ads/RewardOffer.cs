namespace Tormel.Game.Base.Ads;

/// <summary>A button that pays for a short break.</summary>
public static class RewardOffer
{
    /// <summary>The place that gives coins for nothing else than a break.</summary>
    public const string FreeMoney = "skin_get_money";

    static readonly TimeSpan freeMoneyPause = TimeSpan.FromMinutes(10);

    /// <summary>Whether the place offers something now; free money comes once in ten minutes.</summary>
    public static bool IsOpen(string adLocation) =>
        adLocation != FreeMoney || FreeMoneyWait == TimeSpan.Zero;

    /// <summary>Until there is free money again.</summary>
    public static TimeSpan FreeMoneyWait
    {
        get
        {
            var waited = Host.Current.Clock.UtcNow - AdSaves.LastFreeMoney.Value;
            // Negative when the system's clock was set back: nobody should wait for days.
            return waited >= freeMoneyPause || waited < TimeSpan.Zero
                ? TimeSpan.Zero
                : freeMoneyPause - waited;
        }
    }

    /// <summary>
    /// The button is off until the one answer. <paramref name="rewarded"/> runs even when the button's view has gone
    /// meanwhile, <paramref name="refused"/> does not.
    /// </summary>
    public static void Ask(
        Element button,
        AdCallParameters place,
        Action rewarded,
        Action? refused = null
    ) => Ask(button, RvAdCallParameters.For(place), rewarded, refused);

    public static void Ask(
        Element button,
        RvAdCallParameters place,
        Action rewarded,
        Action? refused = null
    )
    {
        if (!IsOpen(place.AdLocation))
        {
            refused?.Invoke();
            return;
        }
        button.IsInteractive = false;
        AdService.Instance.ShowRewardedVideo(place, Answer, () => Answer(watched: false));

        void Answer(bool watched)
        {
            if (button.IsAlive)
                button.IsInteractive = true;
            if (watched)
                Pay();
            else if (button.IsAlive)
                refused?.Invoke();
        }

        void Pay()
        {
            if (place.AdLocation == FreeMoney)
                AdSaves.LastFreeMoney.Value = Host.Current.Clock.UtcNow;
            rewarded();
        }
    }
}
