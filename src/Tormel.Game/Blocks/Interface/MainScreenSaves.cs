namespace Tormel.Game.Blocks.Interface;

static class MainScreenSaves
{
    /// <summary>By the name of the place: the player has opened what stands there.</summary>
    public static readonly PerName<bool> Known = new("Game.MainScreen.Known.");
}
