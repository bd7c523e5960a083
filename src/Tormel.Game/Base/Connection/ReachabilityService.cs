using Tormel.Game.Base.Ui.ServicePopups;
using Tormel.Game.Base.Web;

namespace Tormel.Game.Base.Connection;

public enum Reachability
{
    None,
    Online,
    Offline,
}

/// <summary>
/// Whether the game is online. The game needs no connection: somebody is asked only where the tuning names an address.
/// </summary>
public sealed class ReachabilityService(WebClient web, IPopupsUIService popups)
{
    const int Patience = 15;

    static ReachabilityService? instance;

    bool? hasNetwork;

    static ReachabilityService() => Statics.OnReset(static () => instance = null);

    public static ReachabilityService Instance =>
        instance ??= new(new WebClient(), new PopupsUIService(Contexts.sharedInstance));

    public Reachability Reachability { get; private set; }

    /// <summary>Notes down from now on when the computer joins or leaves its network.</summary>
    public void Init()
    {
        LookAtNetwork();
        Host.Current.Scope.EveryStep(LookAtNetwork);
    }

    void LookAtNetwork()
    {
        var has = Host.Current.Settings.Desktop.HasNetwork;
        if (has == hasNetwork)
            return;
        hasNetwork = has;
        Tracking.Instance.SetFirebaseUserProperty("network_status", has ? "wifi" : "offline");
    }

    /// <summary>Asks again and again, and tells the player when the connection goes and comes.</summary>
    public async Task StartCheckingReachability()
    {
        while (true)
        {
            var config = Configs.App;
            var isOnline = Host.Current.Settings.Desktop.HasNetwork && await IsOnline();
            Set(isOnline ? Reachability.Online : Reachability.Offline);
            await Host.Current.Scope.Delay(
                isOnline ? config.ReachabilityOnlineInterval : config.ReachabilityOfflineInterval,
                unscaled: true
            );
        }
    }

    /// <summary>Whether there is an answer now. A server that has too much to do is there as well.</summary>
    public async Task<bool> IsOnline(CancellationToken stop = default)
    {
        var answer = await web.Send(
            new WebRequest(Configs.App.ReachabilityHost) { Timeout = Patience },
            stop
        );
        stop.ThrowIfCancellationRequested();
        return answer.Success || answer.Error?.StartsWith("429 ", StringComparison.Ordinal) == true;
    }

    void Set(Reachability value)
    {
        if (Reachability == value)
            return;
        Reachability = value;
        Log.Info($"{value}");
        if (!Configs.App.ReachabilityShowOfflinePopup)
            return;
        if (value == Reachability.Offline)
            popups.ShowReachabilityPopup();
        else
            popups.HideReachabilityPopup();
    }
}
