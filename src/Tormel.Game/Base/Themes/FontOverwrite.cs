namespace Tormel.Game.Base.Themes;

/// <summary>A language whose letters the game's own font lacks.</summary>
/// <param name="Language">By its English name, letter by letter.</param>
/// <param name="Font">How the files of the family begin: "Roboto" for "Roboto-Bold.ttf".</param>
public sealed record FontOverwrite(string Language, string Font);
