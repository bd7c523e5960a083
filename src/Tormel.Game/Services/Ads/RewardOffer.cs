namespace Tormel.Game.Services.Ads;

/// <summary>A button that pays for a short break.</summary>
public static class RewardOffer
{
    /// <summary>
    /// The button is off until the one answer. <paramref name="rewarded"/> runs even when the button's view has gone
    /// meanwhile, <paramref name="refused"/> does not.
    /// </summary>
    public static void Ask(
        Element button,
        AdCallParameters place,
        Action rewarded,
        Action? refused = null
    ) =>
        Ask(
            button,
            new RvAdCallParameters(
                RewardedAdCategory.Other,
                RewardedAdSource.Other,
                "",
                -1,
                place.Feature,
                place.AdLocation,
                place.Details
            ),
            rewarded,
            refused
        );

    public static void Ask(
        Element button,
        RvAdCallParameters place,
        Action rewarded,
        Action? refused = null
    )
    {
        button.IsInteractive = false;
        AdService.Instance.ShowRewardedVideo(place, Answer, () => Answer(watched: false));

        void Answer(bool watched)
        {
            if (button.IsAlive)
                button.IsInteractive = true;
            if (watched)
                rewarded();
            else if (button.IsAlive)
                refused?.Invoke();
        }
    }
}
