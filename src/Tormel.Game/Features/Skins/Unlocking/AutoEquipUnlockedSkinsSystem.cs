using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Skins.Unlocking;

/// <summary>Puts a new skin on at once, or leaves it to be found in the skin screen, as the tuning says.</summary>
sealed class AutoEquipUnlockedSkinsSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.SkinUnlocked.Added())
{
    bool hasStarted;

    protected override void Execute(List<GameEntity> entities)
    {
        // The first ones are those of the saved game.
        if (!hasStarted)
            hasStarted = true;
        else if (Configs.Skin.AutoEquipSkins)
            PutOn(entities[^1]);
        else
            foreach (var skin in entities)
                skin.isSkinSeen = false;
    }

    static void PutOn(GameEntity skin)
    {
        if (!skin.hasSkinAutoSelectDelay)
        {
            SkinService.Select(skin, SkinSelectionMethod.Automatic);
            return;
        }
        var delay = skin.skinAutoSelectDelay.Value;
        skin.RemoveSkinAutoSelectDelay();
        Host.Current.Scope.After(
            delay,
            () => SkinService.Select(skin, SkinSelectionMethod.Automatic),
            unscaled: true
        );
    }
}
