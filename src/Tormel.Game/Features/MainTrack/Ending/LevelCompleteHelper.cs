using Tormel.Game.Base.Rating;

namespace Tormel.Game.Features.MainTrack.Ending;

/// <summary>What stands between the button of a won level and the next level.</summary>
public static class LevelCompleteHelper
{
    /// <summary>Says thanks after a certain level, else shows an advertisement if there is one; then goes on.</summary>
    public static void Continue(Action onContinue, AdCallParameters place)
    {
        if (!AppRatingService.IsAppRated && IsTimeForThanks())
            AppRatingService.RateOrganically(place.AdLocation, onContinue);
        else
            AdService.Instance.ShowInterstitial(place, _ => onContinue());
    }

    static bool IsTimeForThanks() =>
        LevelService.CompletedLevels.IsInIntervalSequence(
            Configs.Level.RatePopupLevelStart - 1,
            Configs.Level.RatePopupLevelInterval
        );
}
