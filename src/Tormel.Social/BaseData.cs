using System.Globalization;
using System.Runtime.InteropServices;
using Tormel.Engine;
using Tormel.Game;
using Tormel.Game.Base.Analytics;
using Tormel.Game.Base.App;

namespace Tormel.Social;

/// <summary>
/// What every request tells of the game and the computer. A phone's numbers for advertisers and campaigns don't exist
/// here, so they stay empty.
/// </summary>
public class BaseData
{
    static int lastOrder;

    static BaseData() => Statics.OnReset(static () => lastOrder = 0);

    /// <summary>The only one that the server knows.</summary>
    public string Platform { get; } = "android";
    public string? Idfa { get; }
    public string? Idfv { get; }
    public string Bundle { get; } = Configs.App.AppId;
    public string Lang { get; } = CultureInfo.CurrentUICulture.TwoLetterISOLanguageName;
    public string AppVersion { get; } = Tormel.Game.Base.App.AppVersion.Text;
    public string BuildNumber { get; } = $"{Tormel.Game.Base.App.AppVersion.Current.Build}";
    public string DeviceCpuArch { get; } = $"{RuntimeInformation.ProcessArchitecture}";
    public string OsVersion { get; } = RuntimeInformation.OSDescription;
    public string SdkVersion { get; } = Tormel.Game.Base.App.AppVersion.Text;
    public string CorvaneVersion { get; } = Tormel.Game.Base.App.AppVersion.Text;
    public string DeviceModel { get; } = "";
    public string UserTag { get; } = "";

    /// <summary>Milliseconds since 1970, as all dates here.</summary>
    public long CreateDate { get; } = Timestamp;
    public long SessionId { get; } = SessionStart;
    public long RealSessionId { get; } = SessionStart;
    public float RealTimeSinceStartUp { get; } = (float)Host.Current.Clock.UnscaledTime;
    public long FirstInstallTime { get; } = Milliseconds(CorvaneService.Instance.AppInstall);
    public long InstallTime { get; } = Milliseconds(CorvaneService.Instance.AppInstall);
    public string TimezoneOffset { get; } =
        $"{Host.Current.Clock.Zone.GetUtcOffset(Host.Current.Clock.UtcNow)}";
    public string UserId { get; } = AnalyticsSaves.PlayerId.Value;
    public string KestruneId { get; } = AnalyticsSaves.PlayerId.Value;
    public string ConsentStatus { get; } = "";

    /// <summary>Each request takes the next number.</summary>
    public int Order { get; } = lastOrder++;
    public IReadOnlyList<KeyValuePair<string, string>> MirrorData { get; } = [];
    public string Adid { get; } = "";
    public string NetworkName { get; } = "";
    public string CampaignName { get; } = "";
    public string AdgroupName { get; } = "";
    public string CreativeName { get; } = "";
    public double UaCost { get; }
    public string Locale { get; } = CultureInfo.CurrentCulture.Name;

    protected static long Timestamp => Milliseconds(Host.Current.Clock.UtcNow);

    static long SessionStart =>
        Milliseconds(CorvaneService.Instance.SessionsService?.SessionStartTime ?? default);

    static long Milliseconds(DateTime date) =>
        date == default ? 0 : (long)(date - DateTime.UnixEpoch).TotalMilliseconds;
}

/// <summary>The same with a number of its own, by which the server knows a request that comes a second time.</summary>
public class SocialBaseData : BaseData
{
    static long lastRequestId;

    static SocialBaseData() => Statics.OnReset(static () => lastRequestId = 0);

    /// <summary>The time in milliseconds; two requests never have the same.</summary>
    public long RequestId { get; init; } = NextRequestId();

    public static long NextRequestId() => lastRequestId = Math.Max(lastRequestId + 1, Timestamp);
}
