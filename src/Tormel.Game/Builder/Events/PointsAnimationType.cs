namespace Tormel.Game.Builder.Events;

public enum PointsAnimationType
{
    Standard,
    Multiplied,
}
