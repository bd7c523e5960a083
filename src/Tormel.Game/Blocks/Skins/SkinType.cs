namespace Tormel.Game.Blocks.Skins;

/// <summary>What a skin dresses. Saved keys hold these texts.</summary>
public static class SkinType
{
    public const string Blocks = "Blocks";
    public const string Trails = "Trails";
    public const string Tap = "Tap";
    public const string WinEffect = "WinEffect";
}
