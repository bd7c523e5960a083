using Tormel.Game.Base.Developer;
using Tormel.Game.Base.Games;

namespace Tormel.Game.Main.Developer;

/// <summary>Ways to end the game or parts of it.</summary>
public sealed class AppCheats : ICorvaneDebugOption
{
    /// <summary>Asks first: in the list of tools it is one Enter away.</summary>
    public void DeleteUserData() => Contexts.sharedInstance.game.Open<DeleteSavedGamePopup>();

    /// <summary>Ends the game and starts none.</summary>
    public void UnloadGame() => GameSwitcherService.Instance.SwitchGame("");

    /// <summary>Lets go of everything that nobody uses.</summary>
    public void FreeMemory()
    {
        Log.Info("OnLowMemory: what nobody uses is let go");
        Assets.ClearCaches();
        GC.Collect();
    }
}
