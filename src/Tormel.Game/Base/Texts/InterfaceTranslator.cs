namespace Tormel.Game.Base.Texts;

/// <summary>Shows every text on the screen in the new language as soon as it changes.</summary>
sealed class InterfaceTranslator(UserInterface ui) : IAnyLocalizationListener
{
    public void OnAnyLocalization(AppEntity entity, Localization value) =>
        ThemedInterface.Translate(ui);
}
