namespace Tormel.Game.Blocks.Physics;

/// <summary>How fast things that fall get faster, in cells a second each second.</summary>
[Config("Physics", IsPreset = true)]
public interface IPhysicsConfig
{
    Vector3 Gravity3D { get; }

    /// <summary>On flat boards.</summary>
    Vector2 Gravity2D { get; }
}
