using Tormel.Game.Base.Developer;
using Tormel.Game.Base.Tuning;
using Tormel.Game.Blocks;

namespace Tormel.Game.Main.Developer;

/// <summary>Switches the main track to another row of levels.</summary>
public sealed class LevelSetsCheats : ICorvaneDebugOption
{
    /// <summary>The row in use, counted from 0; -1 before the game's tuning is there.</summary>
    public int MainLevelSet
    {
        get =>
            ConfigCatalog.Instance.TryGet<ITormelConfig>(out var config)
                ? config!.ActiveLevelSet
                : -1;
        set
        {
            Configs.Tormel.ActiveLevelSet = value;
            Contexts.sharedInstance.game.ReplaceLevelCount(
                LevelService.GetCurrentLevelSet().LevelCount
            );
        }
    }
}
