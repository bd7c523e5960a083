/*
 * Covers what the game learns from the world around it: the player's country, the connection and
 * the store page for ratings. Each test starts a host on its own copy of the content, changed by
 * Tune where needed, and replaces the network, the desktop and the popups with fakes. Web answers
 * come from a ScriptedServer in the order given, and time passes only through the host's Run.
 */
using System.Net;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Connection;
using Tormel.Game.Base.Rating;
using Tormel.Game.Base.Region;
using Tormel.Game.Base.Ui.ServicePopups;
using Tormel.Game.Base.Web;
using Xunit;
using WebClient = Tormel.Game.Base.Web.WebClient;

namespace Tormel.Tests.Services.Device;

public sealed class DeviceTests : IDisposable
{
    /// <summary>
    /// A copy, because Tune rewrites a file in it. xUnit makes a new instance for each test, so
    /// changes don't reach the next one.
    /// </summary>
    readonly TempFolder content = GameHost.CopyTuning();
    readonly MemoryStore store = new();
    readonly FakeDesktop desktop = new();

    public void Dispose() => content.Dispose();

    Host Start() =>
        new(
            new()
            {
                Store = store,
                ContentFolder = content.Path,
                Country = "FR",
                Desktop = desktop,
            }
        );

    /// <summary>
    /// Replaces the whole line that holds the name, so the value has to be written as JSON, with
    /// quotes around a string. A name that isn't found throws. The tests call it before Start, so
    /// that the host opens on the changed file.
    /// </summary>
    void Tune(string name, string value)
    {
        var file = content.File("tuning/app.json");
        var lines = File.ReadAllLines(file);
        var line = Array.FindIndex(lines, line => line.Contains($"\"{name}\""));
        lines[line] = $"  \"{name}\": {value},";
        File.WriteAllLines(file, lines);
    }

    [Fact]
    public void The_country_comes_from_the_system_unless_a_server_once_knew_better()
    {
        using var first = Start();
        // No address and no answer both leave the country to the system, and such a guess isn't
        // stored.
        Assert.Equal(("FR", "FR", true), Look(""));
        Assert.Equal(("FR", "FR", true), Look("https://region.example/b.txt"));
        Assert.False(store.Has("Corvane.Locale.Region"));

        Assert.Equal(
            ("US", "USCA", false),
            Look("https://region.example/b.txt", HttpStatusCode.OK)
        );
        // The server is silent again, yet its earlier answer wins over the system's "FR" because
        // it was stored.
        Assert.Equal(("US", "USCA", false), Look("https://region.example/b.txt"));
    }

    /// <summary>
    /// Makes a new service each time, so only the store carries anything from one call to the next.
    /// Without answers the request fails as if there were no connection.
    /// </summary>
    static (string, string, bool) Look(string address, params HttpStatusCode?[] answers)
    {
        var server = new ScriptedServer(answers)
        {
            Headers = { ["x-client-region"] = "US", ["x-client-sub-region"] = "USCA" },
        };
        var service = new LocaleService(new WebClient(server));
        var loading = service.Load(address);
        // The load moves on with the host's frames and has to be done within 0.1 s.
        Host.Current.Run(0.1);
        Assert.True(loading.IsCompletedSuccessfully);
        return (service.Region, service.SubRegion, service.NeedsGdprConsent);
    }

    [Theory]
    [InlineData("uk", true)]
    [InlineData("GB", true)]
    [InlineData("no", true)]
    [InlineData("US", false)]
    [InlineData("", false)]
    public void Countries_with_the_european_rules_are_known_by_their_codes(
        string code,
        bool isIn
    ) => Assert.Equal(isIn, LocaleService.IsEeaCountry(code));

    [Fact]
    public void The_player_hears_once_that_the_connection_is_gone_and_once_that_it_is_back()
    {
        Tune("ReachabilityHost", "\"https://here.example\"");
        Tune("ReachabilityShowOfflinePopup", "true");
        Tune("ReachabilityOnlineInterval", "30");
        Tune("ReachabilityOfflineInterval", "5");
        using var host = Start();
        var popups = new FakePopups();
        // One answer for each check: 429 still shows that a server was reached, while no
        // connection and 502 both count as offline.
        using var web = new WebClient(
            new ScriptedServer(
                HttpStatusCode.OK,
                HttpStatusCode.TooManyRequests,
                null,
                HttpStatusCode.BadGateway,
                HttpStatusCode.OK
            )
        );
        var service = new ReachabilityService(web, popups);
        var checking = service.StartCheckingReachability();
        host.Run(1);
        Assert.Equal(Reachability.Online, service.Reachability);
        // Checks come 30 s apart while online, so the second one falls in this stretch and the
        // third in the next.
        host.Run(31);
        Assert.Equal(["hide"], popups.Calls);
        host.Run(30);
        Assert.Equal(Reachability.Offline, service.Reachability);
        // Offline the interval is 5 s. The second failure in a row adds no second "show".
        host.Run(5);
        Assert.Equal(["hide", "show"], popups.Calls);
        host.Run(5);
        Assert.Equal(["hide", "show", "hide"], popups.Calls);
        // The checking goes on for as long as the host runs.
        Assert.False(checking.IsCompleted);
    }

    [Fact]
    public void A_game_with_a_page_in_a_store_is_rated_there()
    {
        Tune("StorePage", "\"https://store.example/tormel\"");
        using var host = Start();
        var isDone = false;
        AppRatingService.RateOrganically("level_complete", () => isDone = true);
        // With a store page set, the callback has run by the time the call returns, so no wait is
        // needed.
        Assert.True(isDone && AppRatingService.IsAppRated);
        Assert.Equal(new Uri("https://store.example/tormel"), desktop.Opened);
    }

    sealed class FakeDesktop : IDesktop
    {
        public bool HasNetwork => true;
        public Uri? Opened { get; private set; }

        public void Copy(string text) { }

        public void OpenPage(Uri page) => Opened = page;
    }

    /// <summary>
    /// Writes down the reachability calls in order, so that a repeated one would show; the other
    /// popups do nothing.
    /// </summary>
    sealed class FakePopups : IPopupsUIService
    {
        public List<string> Calls { get; } = [];

        public void ShowReachabilityPopup() => Calls.Add("show");

        public void HideReachabilityPopup() => Calls.Add("hide");

        public Task ShowNoInternetPopup() => Task.CompletedTask;

        public void ShowAsyncLoading(bool cancelable) { }

        public void HideAsyncLoading() { }

        public void ShowGenericPopup(string title, string text, string buttonText) { }
    }
}
