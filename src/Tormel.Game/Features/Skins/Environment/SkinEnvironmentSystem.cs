using Tormel.Game.Base.Themes;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Features.Skins.Environment;

/// <summary>What is around the pile: the sky of the block skin, or what somebody has put in its place for a while.</summary>
sealed class SkinEnvironmentSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.SkinSelected.Added(),
        GameMatcher.SkinEnvironmentOverride.AddedOrRemoved()
    ),
        ITearDownSystem
{
    string? skinShown;
    Node? scenery;

    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.game is { hasSkinEnvironmentOverride: true, skinEnvironmentOverride: var own })
            Apply(null, null, own.Value, hasFog: false);
        else if (
            !ProgressiveService.IsProgressiveEnabled
            && TormelUtil.GetSelectedBlockSkinData(contexts) is { BlockModels: { } models } skin
        )
            Apply(skin.Id, models.CameraEnvironment, null, !models.DisableFog);
    }

    public void TearDown() => ThemesService.Instance.OwnSky = null;

    /// <param name="skin">Nothing changes when it is the one that is shown already.</param>
    void Apply(string? skin, string? sky, Node? surroundings, bool hasFog)
    {
        if (skin != null && skin == skinShown)
            return;
        skinShown = skin;
        scenery?.Destroy();
        scenery = surroundings;
        if (surroundings != null)
            Host.Current.Scene.Add(surroundings);
        ThemesService.Instance.OwnSky = sky;
        var scene = Host.Current.Scene;
        var density = Configs.Lighting.Fog ? Configs.Lighting.Density : 0;
        scene.Light = scene.Light with { FogDensity = hasFog ? density : 0 };
    }
}
