using Tormel.Game.Base.Tuning;

namespace Tormel.Game.Blocks.Physics;

public sealed class PhysicsFeature : Feature
{
    public PhysicsFeature() => Add(new ApplyPhysicsConfigSystem());
}

/// <summary>Keeps the scene's gravity as the tuning says, also when another record takes its place.</summary>
public sealed class ApplyPhysicsConfigSystem : IInitializeSystem, ITearDownSystem
{
    public void Initialize()
    {
        ConfigCatalog.Instance.ConfigUpdated += OnConfigUpdated;
        OnConfigUpdated(ConfigCatalog.Get<PresetPhysicsConfig>());
    }

    public void TearDown() => ConfigCatalog.Instance.ConfigUpdated -= OnConfigUpdated;

    static void OnConfigUpdated(SearchableDataAsset? record)
    {
        if (record is not IPhysicsConfig physics)
            return;
        var scene = Host.Current.Scene;
        (scene.Gravity, scene.Gravity2D) = (physics.Gravity3D, physics.Gravity2D);
    }
}
