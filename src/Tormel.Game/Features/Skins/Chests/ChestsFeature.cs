using System.Diagnostics.CodeAnalysis;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Skins.Chests;

/// <summary>
/// Every few levels the end of a level offers chests. The game has the skin track instead; putting this feature into the
/// list is all that they need.
/// </summary>
[SuppressMessage("Systems", "SYSTEM001", Justification = "The game has the skin track instead.")]
public sealed class ChestsFeature : Feature
{
    readonly GameContext game;

    public ChestsFeature(Contexts contexts)
    {
        game = contexts.game;
        Add(game.On(GameMatcher.LevelComplete.Added(), Decide));
    }

    /// <summary>Levels beside the main track leave it as it was.</summary>
    void Decide(List<GameEntity> entities)
    {
        if (LevelService.IsMainTrack)
            game.isChestReady = IsChestLevel(LevelService.CompletedLevels) && HasChestsToOffer;
    }

    /// <param name="completed">Levels before the one that is won now.</param>
    static bool IsChestLevel(int completed)
    {
        var since = completed - (Configs.Skin.ChestLevelStart - 1);
        var interval = Configs.Skin.ChestLevelInterval;
        return since == 0 || (since > 0 && interval > 0 && since % interval == 0);
    }

    static bool HasChestsToOffer =>
        SkinService.GetLockedSkins(SkinUnlockType.Chest).Length > 0
        || (
            SkinService.GetAllSkinsByType(SkinUnlockType.Chest).Length > 0
            && Configs.Skin.ChestWithoutSkinsEnabled
        );
}
