namespace Tormel.Game.App.Lighting;

/// <summary>How mist thickens with the distance.</summary>
public enum FogMode
{
    Linear = 1,
    Exponential = 2,
    ExponentialSquared = 3,
}
