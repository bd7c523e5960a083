namespace Tormel.Game.App.Lighting;

/// <summary>Which way things fall. No rule of the game lets anything fall freely; effects do.</summary>
[Config("Physics", IsPreset = true)]
public interface IPhysicsConfig
{
    /// <summary>Cells a second, each second.</summary>
    Vector3 Gravity3D { get; }
    Vector2 Gravity2D { get; }
}
