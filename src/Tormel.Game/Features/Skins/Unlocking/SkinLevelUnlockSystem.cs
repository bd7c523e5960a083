using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Skins.Unlocking;

/// <summary>Skins that come with a number of won levels.</summary>
sealed class SkinLevelUnlockSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.CurrentLevel.Added())
{
    protected override void Execute(List<GameEntity> entities)
    {
        var won = LevelService.GetCompleteNormalLevelCount();
        foreach (var skin in SkinService.AllSkins())
            if (
                skin is { isSkinUnlocked: false, skinUnlockType.Value: SkinUnlockType.Level }
                && skin.skinUnlockOrder.Value <= won
            )
                skin.isSkinUnlocked = true;
    }
}
