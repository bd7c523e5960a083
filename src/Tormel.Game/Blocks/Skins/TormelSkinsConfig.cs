using Tormel.Game.Blocks.Looks;

namespace Tormel.Game.Blocks.Skins;

/// <summary>All skins of the game.</summary>
[Config("TormelSkins")]
public interface ITormelSkinsConfig
{
    /// <summary>The block skin of a new player. The other block skins that would be free from the start are left out.</summary>
    [Remote]
    string DefaultBlockSkinId { get; }

    /// <summary>Blocks show a dot on the side that they leave to.</summary>
    [Remote]
    bool FrontDotsEnabled { get; }

    /// <summary>The pages of the skin screen.</summary>
    SkinPage[] SkinPages { get; }

    /// <summary>Colours that several block skins share, by name.</summary>
    Dictionary<string, ColorSet> Palettes { get; }
    BlockSkinData[] BlockSkins { get; }
    TrailSkinData[] TrailSkins { get; }
    TapSkinData[] TapSkins { get; }
    WinEffectSkinData[] WinEffects { get; }
}

public static class TormelSkinsConfigExtensions
{
    /// <summary>Every skin, in the order that decides between equals.</summary>
    public static List<SkinData> GetSkins(this ITormelSkinsConfig config) =>
        [.. config.BlockSkins, .. config.TrailSkins, .. config.TapSkins, .. config.WinEffects];
}
