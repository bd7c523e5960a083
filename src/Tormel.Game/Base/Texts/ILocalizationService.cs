namespace Tormel.Game.Base.Texts;

public interface ILocalizationService
{
    /// <summary>The English name of the language; setting it changes every text on the screen.</summary>
    string Language { get; set; }

    Localization Localization { get; }
}
