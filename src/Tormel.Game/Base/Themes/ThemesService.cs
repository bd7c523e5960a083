using Tormel.Game.Base.Tuning;

namespace Tormel.Game.Base.Themes;

/// <summary>
/// Knows the themes and has one of them in use. <see cref="Use"/> changes it for all that shows it, at once.
/// </summary>
public sealed class ThemesService
{
    public const string DefaultThemeId = "Default";

    static ThemesService? instance;

    readonly AppContext app;
    string? ownForNow;

    static ThemesService() => Statics.OnReset(static () => instance = null);

    public static bool IsLoaded => instance != null;

    /// <summary>The bright one, for what looks the same by day and by night.</summary>
    public static IThemeConfig Day => Instance.app.GetEntityWithTheme(DefaultThemeId)!.theme.Value;

    /// <summary>A file of content/themes/skies that is seen instead of the theme's; null = the theme's own.</summary>
    public string? OwnSky
    {
        get;
        set
        {
            field = value;
            ShowSky();
        }
    }

    /// <summary>What a level shows in its place, whatever skin and theme say; null = nothing of its own.</summary>
    public string? LevelSky
    {
        get;
        set
        {
            field = value;
            ShowSky();
        }
    }

    /// <summary>There from the first steps of the start-up on.</summary>
    public static ThemesService Instance =>
        instance ?? throw new InvalidOperationException("The themes are not loaded yet.");

    ThemesService(AppContext app) => this.app = app;

    /// <summary>Reads all themes and puts the one of the saved game into use.</summary>
    public static void Load(Contexts contexts)
    {
        instance = new ThemesService(contexts.app);
        instance.Add(ConfigCatalog.Load<IThemeConfig>());
        foreach (var file in Host.Current.Content.List("tuning/variants", "theme-*.json"))
            instance.Add(ConfigCatalog.Load<IThemeConfig>(file));

        ConfigCatalog.Instance.ConfigUpdated += ShowSky;
        if (!instance.Use(ThemesSaves.Selected.Value))
            instance.Use(DefaultThemeId);
        ThemesSaves.Selected.Value = Configs.Theme.Id;
    }

    /// <summary>Takes the place of the saved one until the game ends.</summary>
    public void UseUntilEnd(string id)
    {
        ownForNow = id;
        Use(id);
    }

    /// <summary>Changes the look for now; the next start has the player's own again. False for an unknown theme.</summary>
    public bool Use(string id)
    {
        if (app.GetEntityWithTheme(id) is not { } entity)
            return false;
        ConfigCatalog.Instance.OverrideConfig<IThemeConfig>((PresetThemeConfig)entity.theme.Value);
        return true;
    }

    /// <summary>The theme that the player has chosen.</summary>
    public static string OwnId => Instance.ownForNow ?? ThemesSaves.Selected.Value;

    /// <summary>Puts the sky back for which somebody had another one.</summary>
    public void ShowSky() =>
        Host.Current.Scene.Sky = (LevelSky ?? OwnSky) is { } sky
            ? ForTheme(sky)
            : Configs.Theme.Sky;

    /// <summary>Who likes it dark sees a sky by night, if it has one.</summary>
    static string ForTheme(string sky)
    {
        var night = $"{sky}-night";
        return Configs.Theme.IsDark() && Host.Current.Content.Exists($"themes/skies/{night}.json")
            ? night
            : sky;
    }

    void Add(SearchableDataAsset theme)
    {
        var config = (IThemeConfig)theme;
        app.CreateEntity().AddTheme(config.Id, config);
    }

    static void ShowSky(SearchableDataAsset? record)
    {
        if (record is IThemeConfig)
            Instance.ShowSky();
    }
}
