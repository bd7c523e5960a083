/*
 * Turns the loaded board's type into two opposite flags: an event board never uses experience.
 */
namespace Tormel.Game.Builder.Board;

public static class ComponentExtension
{
    extension(LoadedBoardComponent board)
    {
        public bool IsEvent => board.Type != BoardType.World;

        /// <summary>Full stacks bring experience here.</summary>
        public bool UsesXp => board.Type == BoardType.World;
    }
}
