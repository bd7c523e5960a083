using Tormel.Game.Blocks.Layers;

namespace Tormel.Game.Features.Modes.Endless;

/// <summary>How the layers of the endless mode lie in each other.</summary>
public static partial class EndlessService
{
    /// <summary>All blocks of the layers that are in play.</summary>
    public static readonly Matcher<GameEntity> LayeredBlocksMatcher = GameMatcher
        .AllOf(
            GameMatcher.BlockVolume,
            GameMatcher.Orientation,
            GameMatcher.EndlessLayer,
            GameMatcher.BlockType
        )
        .NoneOf(GameMatcher.Destroyed, GameMatcher.MovedOut);

    /// <summary>How much smaller each layer is than the one around it: it fits inside the outer blocks.</summary>
    public static float GetEndlessLayerScaleFactor(GameContext game) =>
        PileLayers.ScaleFactor(game);

    public static float GetEndlessLayerScale(GameContext game, int layer) =>
        PileLayers.Scale(game, layer);

    /// <summary>Where a cell of a layer is in the scene.</summary>
    public static Vector3 LayeredToWorldPosition(GameContext game, Vector3 position, int layer) =>
        PileLayers.ToWorld(game, position, layer);

    /// <summary>The same place as another layer counts its cells.</summary>
    public static Vector3 LayeredToLayeredPosition(
        GameContext game,
        Vector3 position,
        int fromLayer,
        int toLayer
    ) => PileLayers.ToWorld(game, position, fromLayer - toLayer);
}
