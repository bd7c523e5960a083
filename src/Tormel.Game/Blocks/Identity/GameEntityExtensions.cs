namespace Tormel.Game.Blocks.Identity;

public static class GameEntityExtensions
{
    /// <summary>The block that a piece belongs to; nothing once it has gone.</summary>
    public static GameEntity? ReferenceBlock(this GameEntity piece) =>
        Contexts.sharedInstance.game.GetEntityWithEntityIndex(piece.referenceBlockIndex.Value);
}
