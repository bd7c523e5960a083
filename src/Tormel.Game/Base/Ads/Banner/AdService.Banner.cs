using Tormel.Game.Base.Ads.Banner;
using Tormel.Game.Base.App;
using Tormel.Game.Base.Tuning;

namespace Tormel.Game.Base.Ads;

/// <summary>A strip at the bottom of the window, for as long as the player sees adverts.</summary>
public sealed partial class AdService
{
    BannerStrip? banner;

    /// <summary>For what stands in its corner.</summary>
    public event Action<bool>? BannerVisibleChanged;

    public static bool IsBannerEnabled =>
        RemoteConfig.GetInstance().GetBool("corvane_banner_enabled", false);

    public bool IsBannerVisible => banner != null;

    /// <summary>False when there is one already, and when there must be none.</summary>
    public bool TryShowBanner()
    {
        if (
            !IsBannerEnabled
            || AdsDisabled
            || IsBannerVisible
            || !GameStateService.Instance.IsGameReady
        )
            return false;
        banner = BannerStrip.Show(Tones.Well.Now());
        BannerVisibleChanged?.Invoke(true);
        return true;
    }

    public void DestroyBanner()
    {
        if (banner == null)
            return;
        banner.Root.Destroy();
        banner = null;
        BannerVisibleChanged?.Invoke(false);
    }
}
