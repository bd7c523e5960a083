using Tormel.Game.Base.Themes;

/// <summary>One entity a theme.</summary>
[App]
public sealed class ThemeComponent : IComponent
{
    [PrimaryEntityIndex]
    public string Id;
    public IThemeConfig Value;
}
