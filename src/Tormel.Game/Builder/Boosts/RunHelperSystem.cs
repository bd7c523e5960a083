namespace Tormel.Game.Builder.Boosts;

/// <summary>Lets a helper's time go by, and tells the others when it begins, gets more time and ends.</summary>
/// <param name="begin">Hears the seconds granted in all and those that are left.</param>
sealed class RunHelperSystem(
    Contexts contexts,
    Helper helper,
    Action<long, float>? begin = null,
    Action? end = null
) : IInitializeSystem, IExecuteSystem, ITearDownSystem
{
    long total;

    public void Initialize()
    {
        Helpers.Add(helper);
        helper.Boost.Restore();
        helper.Rest.Restore();
        // There is no board yet: what a helper changes on it at first isn't changed again at each visit.
        Tell();
    }

    public void Execute()
    {
        if (!contexts.brisquell.hasLoadedBoard)
            return;
        helper.Boost.CountDown(Host.Current.Clock.Delta);
        helper.Rest.CountDown(Host.Current.Clock.Delta);
        Tell();
    }

    void Tell()
    {
        if (helper.Boost.Total == total)
            return;
        total = helper.Boost.Total;
        if (helper.IsRunning)
            begin?.Invoke(total, helper.Boost.Remaining);
        else
            end?.Invoke();
    }

    public void TearDown() => Helpers.Remove(helper);
}
