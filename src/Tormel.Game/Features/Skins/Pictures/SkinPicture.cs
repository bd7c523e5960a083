using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Features.Skins.Pictures;

/// <summary>What a skin looks like: its own icon, blocks that wear it, or its effect caught in the middle.</summary>
static class SkinPicture
{
    /// <summary>One block of each way: a skin shows all its colours.</summary>
    static readonly BlockData[] sample = LevelText.Read("skins", "Skins\n\n^.\no>\n\n<v\nxx");

    /// <summary>The name under which the picture can be shown.</summary>
    public static string Of(SkinData? skin)
    {
        if (skin?.Icon is { } icon)
            return icon;
        var name = $"skin {skin?.Id}";
        var sprites = Host.Current.Interface.Sprites;
        switch (skin)
        {
            case BlockSkinData { BlockModels: { } models }:
                PilePicture.Add(name, static () => sample, models);
                return name;
            case TrailSkinData { TrailPrefab: { } trail }:
                sprites.Draw(name, () => new TrailSprite(name, trail));
                return name;
            case TapSkinData { Effect: { } tap }:
                sprites.Draw(name, () => new TapSprite(name, tap));
                return name;
            case WinEffectSkinData win:
                sprites.Draw(name, () => new WinSprite(name, win.Confetti ?? ConfettiLook.Paper));
                return name;
            default:
                return "skins";
        }
    }
}
