namespace Tormel.Game.Blocks.Lighting;

public sealed class LightingFeature : Feature
{
    public LightingFeature(Contexts contexts) => Add(new ApplyLightingConfigSystem(contexts));
}

/// <summary>Lights the scene as the tuning says, with a light of the running game's own.</summary>
public sealed class ApplyLightingConfigSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => Apply(Configs.Lighting);

    void Apply(ILightingConfig config)
    {
        if (contexts.game.directionalLightEntity is { } old)
        {
            old.isDestroyed = true;
            old.isDirectionalLight = false;
        }
        if (config.UseDirectionalLight)
        {
            var light = contexts.game.CreateEntity();
            light.isDirectionalLight = true;
            light.AddAssetString(
                contexts.app.activeGameEntity!.game.GameName + " Directional Light",
                true
            );
        }
        Host.Current.Scene.Light = new()
        {
            IsDirectional = config.UseDirectionalLight,
            Ambient = config.AmbientColor,
            FogColor = config.FogColor,
            FogDensity = config.Fog ? config.Density : 0,
            FogStart = config.FogStart,
            FogEnd = config.FogEnd,
            Reflections = config.ReflectionIntensity,
        };
    }
}
