/*
 * Reports a player of high ad value, at most once while isTopUserLtvSent stays set. Each
 * LtvChanged runs Look, which needs AdLtv of at least TopPercentLtv and an age since install, in
 * whole days, within the configured range, both ends included.
 */
using Tormel.Game.Base.Analytics.Builders;
using Tormel.Game.Base.App;

namespace Tormel.Game.Features.Campaigns;

sealed class TopUserLtvEventSystem(Contexts contexts) : IInitializeSystem, ITearDownSystem
{
    public void Initialize() => LtvService.Instance.LtvChanged += Look;

    public void TearDown() => LtvService.Instance.LtvChanged -= Look;

    void Look(LtvChangedArgs totals)
    {
        var config = Configs.FendrixApp;
        if (contexts.app.isTopUserLtvSent || totals.AdLtv < config.TopPercentLtv)
            return;
        var age = (Host.Current.Clock.UtcNow.Date - CorvaneService.Instance.AppInstall).Days;
        if (age < config.TopPercentDaysMin || age > config.TopPercentDaysMax)
            return;
        Tracking.Instance.Track("topuser_ltv_days");
        CorvaneAdjust.TrackEvent(Configs.FendrixService.TopUserLtvDays);
        contexts.app.isTopUserLtvSent = true;
    }
}
