using Tormel.Game.Base.Themes;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Features.Skins.Environment;

/// <summary>A block skin may bring a look for the whole interface along. Without one, the player's own is in use.</summary>
sealed class ApplySkinUiThemeSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.SkinSelected.Added(),
        GameMatcher.LevelType.Added(),
        GameMatcher.SkinEnvironmentOverride.AddedOrRemoved()
    )
{
    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        if (ProgressiveService.IsProgressiveEnabled)
            return;
        var wanted = contexts.game.hasSkinEnvironmentOverride
            ? UiThemeId.Default
            : TormelUtil.GetSelectedBlockSkinData(contexts)?.BlockModels?.UiTheme;
        var id = wanted is null or UiThemeId.Default ? ThemesService.OwnId : $"{wanted}";
        // Everything that is seen would be drawn anew.
        if (Configs.Theme.Id != id)
            ThemesService.Instance.Use(id);
    }
}
