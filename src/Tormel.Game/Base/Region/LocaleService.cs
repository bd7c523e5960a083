using Tormel.Game.Base.Web;

namespace Tormel.Game.Base.Region;

/// <summary>
/// The player's country. It comes from the system; only where an address is set, a server is asked, and its last answer
/// counts while it can't be reached.
/// </summary>
public sealed class LocaleService(WebClient web)
{
    const int Timeout = 3;

    static readonly Saved<string> savedRegion = new("Corvane.Locale.Region", "");
    static readonly Saved<string> savedSubRegion = new("Corvane.Locale.SubRegion", "");
    static readonly string[] ccpaCodes = ["US", "USCA", "USCO", "USCT", "USFL", "USOR", "USTX"];

    static LocaleService? instance;

    static LocaleService() => Statics.OnReset(static () => instance = null);

    public static LocaleService Instance
    {
        get => instance ??= new LocaleService(new WebClient());
        set => instance = value;
    }

    /// <summary>Countries whose players are asked before anything about them is kept.</summary>
    public static IReadOnlyList<string> GdprCountryCodes { get; } =
    [
        .. "AT BE BG HR CY CZ DK EE FI FR DE GR HU IE IT LV LT LU MT NL PL PT RO SK SI ES SE GB IS NO LI CH".Split(
            ' '
        ),
    ];

    /// <summary>Two letters, such as "FR".</summary>
    public string Region { get; private set; } = "";

    /// <summary>The country and its part, such as "USCA".</summary>
    public string SubRegion { get; private set; } = "";
    public float Latitude { get; private set; }
    public float Longitude { get; private set; }

    public bool NeedsGdprConsent => GdprCountryCodes.Contains(Region);
    public bool NeedsCcpaConsent => ccpaCodes.Contains(SubRegion);

    /// <summary>The same countries by either of their codes, in upper or lower case.</summary>
    public static bool IsEeaCountry(string code) =>
        code.ToUpperInvariant() is var country
        && (country == "UK" || GdprCountryCodes.Contains(country));

    /// <param name="address">Who knows where the player is; empty = nobody is asked.</param>
    public async Task Load(string address)
    {
        if (address.Length == 0 || !await Ask(address))
            ReadLocaleFromDevice();
    }

    public void ReadLocaleFromDevice()
    {
        var device = Host.Current.Settings.Country;
        Region = savedRegion.Exists ? savedRegion.Value : device;
        SubRegion = savedRegion.Exists ? savedSubRegion.Value : device;
    }

    /// <summary>False without a usable answer.</summary>
    async Task<bool> Ask(string address)
    {
        var answer = await web.Send(
            new WebRequest(address) { Timeout = Timeout },
            Host.Current.Scope.Token
        );
        var headers = answer.ResponseHeaders;
        if (
            !answer.Success
            || !headers.TryGetValue("x-client-region", out var region)
            || !headers.TryGetValue("x-client-sub-region", out var subRegion)
        )
            return false;
        (Region, SubRegion) = (region, subRegion);
        savedRegion.Value = region;
        savedSubRegion.Value = subRegion;
        if (
            headers.GetValueOrDefault("x-client-lat-long", "").Split(',')
            is [var latitude, var longitude]
        )
            (Latitude, Longitude) = (Number(latitude), Number(longitude));
        return true;
    }

    static float Number(string text) =>
        float.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out var number)
            ? number
            : 0;
}
