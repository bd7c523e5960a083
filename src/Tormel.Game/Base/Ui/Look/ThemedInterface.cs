using Tormel.Game.Base.Themes;
using Tormel.Game.Base.Tuning;

namespace Tormel.Game.Base.Ui.Look;

/// <summary>Gives the whole interface the look of the theme in use, and another one as soon as it changes.</summary>
public static class ThemedInterface
{
    public static void Start(Host host)
    {
        void Follow(SearchableDataAsset? record)
        {
            if (record is IThemeConfig theme)
                Apply(host.Interface, theme);
        }
        ConfigCatalog.Instance.ConfigUpdated += Follow;
        host.Scope.OnEnd(() => ConfigCatalog.Instance.ConfigUpdated -= Follow);
        Apply(host.Interface, Configs.Theme);
        host.Scope.Listen<IAnyLocalizationListener>(new InterfaceTranslator(host.Interface));
    }

    /// <summary>Shows all texts in the language that is chosen now.</summary>
    public static void Translate(UserInterface ui)
    {
        ChooseFont(ui);
        ui.ForAll<UiLabel>(label => label.Localize());
        ui.ForAll<LocalizedPicture>(picture => picture.Localize());
    }

    /// <summary>Keeps colour in what is blurred, where a black veil would turn it grey.</summary>
    public static void Wear(this Backdrop backdrop, IThemeConfig theme)
    {
        backdrop.TopTint = theme.BackdropTop;
        backdrop.BottomTint = theme.BackdropBottom;
    }

    public static bool IsDark(this IThemeConfig theme) => theme.Surface.G < theme.Ink.G;

    static void ChooseFont(UserInterface ui)
    {
        var language = LocalizationService.Instance.Language;
        var own = Configs.Theme.FontOverwrites.FirstOrDefault(font => font.Language == language);
        var family = own?.Font ?? Fonts.Standard;
        if (family == Fonts.Family)
            return;
        Fonts.Family = family;
        ui.ForAll<Label>(label => label.FontChanged());
    }

    static void Apply(UserInterface ui, IThemeConfig theme)
    {
        ChooseFont(ui);
        ScrollBar.Color = theme.Mute.WithAlpha(0.5f);
        ui.Sprites.Variant = theme.IsDark() ? "dark" : "";
        ui.SkyWithoutScene = theme.IsDark()
            ? (Color.Hex(0x17124A), Color.Hex(0xD98AB0))
            : (Color.Hex(0x4C8DF6), Color.Hex(0xFFD9CF));
        ui.ForAll<Backdrop>(backdrop => backdrop.Wear(theme));
        ui.ForAll<Element>(element => element.Redraw());
    }
}
