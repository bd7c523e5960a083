using Tormel.Game.App.Games;
using Tormel.Game.Services.Developer;

namespace Tormel.Game.App;

/// <summary>Ways to end the game or parts of it.</summary>
public sealed class AppCheats : ICorvaneDebugOption
{
    public void DeleteUserData() => CorvaneService.Instance.StartOver();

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
