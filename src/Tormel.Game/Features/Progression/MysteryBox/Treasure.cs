using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Pictures;

namespace Tormel.Game.Features.Progression.MysteryBox;

/// <summary>What was in a box, handed over already.</summary>
/// <param name="Name">A text or its key: "+25", or what a skin is called.</param>
/// <param name="SkinId">Which skin it is, if it is one.</param>
public sealed record Treasure(
    LevelUpRewardType Type,
    string Picture,
    string Name,
    string? SkinId = null
)
{
    /// <summary>How many coins it is; 0 when it is something else.</summary>
    public int Coins { get; private init; }

    public static Treasure Of(SkinData skin) =>
        new(LevelUpRewardType.Skin, SkinPicture.Of(skin), skin.LocalizedName, skin.Id);

    public static Treasure Of(int coins, string picture) =>
        new(LevelUpRewardType.Coin, picture, $"+{coins}") { Coins = coins };
}
