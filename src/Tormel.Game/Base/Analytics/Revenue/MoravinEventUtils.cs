namespace Tormel.Game.Base.Analytics.Revenue;

/// <summary>Notes down single adverts that brought much, by names that the tuning gives; without a name, nothing.</summary>
public static class MoravinEventUtils
{
    static readonly float[] steps = [10, 5, 2, 1];

    public static void SendRevenueEvents(float revenue)
    {
        var step = Array.FindIndex(steps, least => revenue >= least);
        if (
            step < 0
            || Configs.FendrixService.RevenueTokens.ElementAtOrDefault(step) is not { } name
        )
            return;
        if (name.Length > 0)
            Tracking.Instance.Track(name);
    }
}
