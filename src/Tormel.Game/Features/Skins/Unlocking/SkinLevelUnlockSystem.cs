using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Skins.Unlocking;

/// <summary>Skins that come with a number of won levels.</summary>
sealed class SkinLevelUnlockSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.CurrentLevel.Added())
{
    bool hasStarted;

    protected override void Execute(List<GameEntity> entities)
    {
        var won = LevelService.GetCompleteNormalLevelCount();
        foreach (var skin in SkinService.AllSkins())
            if (
                skin is { isSkinUnlocked: false, skinUnlockType.Value: SkinUnlockType.Level }
                && skin.skinUnlockOrder.Value <= won
            )
            {
                skin.isSkinUnlocked = true;
                if (hasStarted && Configs.Skin.AutoEquipSkins)
                    Tell(skin).FireAndForget();
            }
        hasStarted = true;
    }

    /// <summary>It is worn at once, and may turn day into night: the player reads why.</summary>
    async Task Tell(GameEntity skin)
    {
        var level = LevelService.Scope;
        // What opens with the level comes first.
        do
        {
            await level.Until(() => contexts.game.isAllFadeInComplete && PlayerAttention.IsFree);
            await level.Delay(0.6);
        } while (!PlayerAttention.IsFree);
        if (MainScreen.SkinsButton is { } button)
            Tooltip.Show(
                button,
                SkinNews.Of(skin.skinData.Value.LocalizedName),
                endsWithPress: false
            );
    }
}
