namespace Tormel.Game.Blocks.Rules;

/// <summary>How many blocks of a kind are in play.</summary>
public static partial class BlockService
{
    public static readonly Matcher<GameEntity> TokenBlockMatcher = GameMatcher
        .AllOf(GameMatcher.BlockVolume, GameMatcher.Orientation, GameMatcher.TokenBlock)
        .NoneOf(GameMatcher.MovedOut, GameMatcher.Destroyed);

    public static readonly Matcher<GameEntity> GoldenBlockMatcher = GameMatcher
        .AllOf(GameMatcher.BlockVolume, GameMatcher.Orientation, GameMatcher.GoldenBlock)
        .NoneOf(GameMatcher.MovedOut, GameMatcher.Destroyed);

    public static int GetBlockAmount(Contexts contexts) =>
        contexts.game.GetGroup(BlockMatcher).Count;

    public static int GetTokenBlockAmount(Contexts contexts) =>
        contexts.game.GetGroup(TokenBlockMatcher).Count;

    public static int GetGoldenBlockAmount(Contexts contexts) =>
        contexts.game.GetGroup(GoldenBlockMatcher).Count;

    /// <summary>To the player both are golden.</summary>
    public static int GetGoldenLookingBlocks(Contexts contexts) =>
        GetGoldenBlockAmount(contexts) + GetTokenBlockAmount(contexts);
}
