namespace Tormel.Game.Base.Themes;

/// <summary>
/// Colours of the whole interface, and the sky behind the pile. A skin may bring another theme along; what
/// shows it follows at once.
/// </summary>
[Config("Theme", IsPreset = true)]
public interface IThemeConfig
{
    /// <summary>The name by which saved games and skins know the theme.</summary>
    string Id { get; }

    /// <summary>What is behind the pile and lights it: a file of content/themes/skies.</summary>
    string Sky { get; }

    /// <summary>Titles and numbers.</summary>
    Color Ink { get; }

    /// <summary>Captions.</summary>
    Color Ink2 { get; }

    /// <summary>Idle icons; too pale for text.</summary>
    Color Mute { get; }

    /// <summary>Panels, chips and light buttons, at their upper edge.</summary>
    Color Surface { get; }

    /// <summary>The same at their lower edge.</summary>
    Color Surface2 { get; }

    /// <summary>The underside of panels and light buttons.</summary>
    Color Lip { get; }

    /// <summary>Sunken areas and the tracks of bars.</summary>
    Color Well { get; }

    /// <summary>Background of full screens, at the top.</summary>
    Color SheetTop { get; }

    /// <summary>The same at the foot.</summary>
    Color SheetBottom { get; }

    /// <summary>Multiplied over what lies behind a popup, at the top of the window.</summary>
    Color BackdropTop { get; }

    /// <summary>The same at the foot.</summary>
    Color BackdropBottom { get; }

    /// <summary>Darkens the game while it waits or explains something; full of colour, or the sky turns grey.</summary>
    Color Veil { get; }

    /// <summary>Shadows are never grey.</summary>
    Color Shadow { get; }

    /// <summary>The game's own colour: what is selected.</summary>
    ButtonColors Violet { get; }

    /// <summary>The one main action of a screen.</summary>
    ButtonColors Sun { get; }

    /// <summary>Yes, done, more.</summary>
    ButtonColors Mint { get; }

    /// <summary>Danger and notifications.</summary>
    ButtonColors Coral { get; }

    /// <summary>Progress.</summary>
    ButtonColors Azure { get; }

    /// <summary>Everything that stays quiet.</summary>
    ButtonColors Light { get; }

    /// <summary>A button that can't be pressed.</summary>
    ButtonColors Off { get; }

    /// <summary>Text that stands over the sky.</summary>
    Color SkyText { get; }
    Color SkyTextShadow { get; }

    /// <summary>The first entry of a language counts; all others are shown in the game's own font.</summary>
    FontOverwrite[] FontOverwrites { get; }

    /// <summary>Seconds in which a popup opens.</summary>
    float PopupAnimationDuration { get; }

    /// <summary>Seconds in which a full screen comes in.</summary>
    float ScreenAnimationDuration { get; }

    /// <summary>Seconds in which the loading cover comes in.</summary>
    float AsyncLoadingFadeInDuration { get; }
}
