/*
 * Dresses a mode in forced skins, background and block colour, and undoes skins and background
 * when the mode's scope ends. Dress first notes the player's skins in GameModeUserSelectedSkins,
 * then schedules the forced ones. While that component exists, each skin selection leads to
 * KeepOwnSkins, which writes the player's choice back to the saves. GiveBack finally puts the
 * noted skins on and removes the component.
 */
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Saving;

namespace Tormel.Game.Features.Modes.Framework.Visuals;

/// <summary>Lets a mode look its own way. The player's skins and sky come back with the mode's end, whichever it is.</summary>
sealed class GameModeForceSkinModuleFeature : Feature
{
    readonly GameContext game;
    readonly GameModeContext mode;

    public GameModeForceSkinModuleFeature(Contexts contexts)
    {
        (game, mode) = (contexts.game, contexts.gameMode);
        Add(mode.On(GameModeMatcher.ForceSkinConfig.Added(), Dress));
        Add(
            game.On(
                GameMatcher
                    .AllOf(GameMatcher.BlockType)
                    .NoneOf(GameMatcher.Destroyed, GameMatcher.ForcedColor)
                    .Added(),
                Paint
            )
        );
        Add(game.On(GameMatcher.SkinSelected.Added(), KeepOwnSkins));
    }

    void Dress(List<GameModeEntity> entities)
    {
        var config = mode.forceSkinConfig.Value;
        if (config.ForceBackground)
            game.ReplaceCameraBackgroundColorOverwrite(config.BackgroundColor);
        // A config that is added again during the mode must not note the skins anew: the forced
        // ones are worn by then, and GiveBack would return those. It also keeps GiveBack
        // registered only once.
        var begins = !mode.hasGameModeUserSelectedSkins;
        if (begins)
        {
            var forced = config.ForceSkin ? config.SkinsToForce : [];
            mode.ReplaceGameModeUserSelectedSkins([.. forced.Select(SkinInUse)]);
            GameModeManagementService.Scope.OnEnd(GiveBack);
        }
        if (config.ForceSkin)
            foreach (var skin in config.SkinsToForce)
                GameModeManagementService.Scope.After(
                    config.SkinChangeDelay,
                    () => PutOn(skin),
                    slot: "skin " + skin.SkinType,
                    unscaled: true
                );
    }

    void Paint(List<GameEntity> blocks)
    {
        // Blocks of the main track come through here too, and have no config to be painted by.
        if (!mode.hasForceSkinConfig || mode.hasGameModeEnd)
            return;
        if (mode.forceSkinConfig.Value is { ForceColor: true, ColorToForce: var color })
            foreach (var block in blocks)
                block.ReplaceForcedColor(color);
    }

    /// <summary>What was put on for the mode has just been saved as if the player had chosen it.</summary>
    void KeepOwnSkins(List<GameEntity> entities)
    {
        // If the player wears A and the mode forces B, the entity holds B while the save says A
        // again.
        if (mode.hasGameModeUserSelectedSkins)
            foreach (var own in mode.gameModeUserSelectedSkins.Value)
                SkinSaves.Selected[own.SkinType] = own.SkinId;
    }

    void GiveBack()
    {
        if (game.hasCameraBackgroundColorOverwrite)
            game.RemoveCameraBackgroundColorOverwrite();
        // Called directly, so the saves are right before the component goes. The list is never
        // read, so an empty one will do.
        KeepOwnSkins([]);
        // Read only now, because WearAfterwards may have exchanged a skin during the mode.
        foreach (var own in mode.gameModeUserSelectedSkins.Value)
            PutOn(own);
        // Comes last: the steps above need it, and its absence tells Dress that a new mode begins.
        mode.RemoveGameModeUserSelectedSkins();
    }

    /// <summary>
    /// With no skin of this type selected, the forced one is noted in its place.
    /// </summary>
    GameModeSkinData SkinInUse(GameModeSkinData forced) =>
        new(
            forced.SkinType,
            game.GetEntityWithSkinSelected(forced.SkinType)?.skinSelected.Id ?? forced.SkinId
        );

    void PutOn(GameModeSkinData skin) =>
        game.GetEntityWithSkinSelected(skin.SkinType)
            ?.ReplaceSkinSelected(skin.SkinType, skin.SkinId, SkinSelectionMethod.Startup);
}
