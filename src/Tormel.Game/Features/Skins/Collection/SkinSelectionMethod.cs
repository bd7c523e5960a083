namespace Tormel.Game.Features.Skins.Collection;

/// <summary>How a skin came to be in use.</summary>
public static class SkinSelectionMethod
{
    public const string Startup = "Startup";
    public const string Automatic = "Automatic";
    public const string Manual = "Manual";
}
