namespace Tormel.Game.App.Themes;

/// <summary>Colours, sounds and pictures of the whole interface.</summary>
public interface IThemeConfig
{
    string Id { get; }
}
