namespace Tormel.Game.Modes.Endless;

/// <summary>How the layers of the endless mode lie in each other.</summary>
public static partial class EndlessService
{
    /// <summary>How much smaller each layer is than the one around it: it fits inside the outer blocks.</summary>
    public static float GetEndlessLayerScaleFactor(GameContext game) =>
        (game.endlessLevelSize.Value.X - 2f) / game.endlessLevelSize.Value.X;

    public static float GetEndlessLayerScale(GameContext game, int layer) =>
        MathF.Pow(GetEndlessLayerScaleFactor(game), layer);

    public static Vector3 LayeredToWorldPosition(GameContext game, Vector3 position, int layer)
    {
        var center = game.levelBounds.Value.Center;
        return center + (position - center) * GetEndlessLayerScale(game, layer);
    }
}
